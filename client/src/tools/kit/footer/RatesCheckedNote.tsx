import { CONVENTIONS_VERIFIED_ON, RULES_VERIFIED_ON } from '../../../data/calculatorDefaults'
import { TAX_YEAR } from '../../../data/taxYear/federal'
import { bilingual } from '../../../lib/bilingual'
import type { Language } from '../../../lib/language'
import { useLanguage } from '../../../state/language/LanguageProvider'
import './footer.css'

const TEXTS = bilingual({
  rules: {
    en: (date: string) => `Rates and rules for ${TAX_YEAR}, last checked ${date}.`,
    fr: (date: string) => `Taux et règles de ${TAX_YEAR}, vérifiés le ${date}.`,
  },
  conventions: {
    en: (date: string) => `Financial conventions last verified ${date}.`,
    fr: (date: string) => `Conventions financières vérifiées le ${date}.`,
  },
})

/** A calendar day is the same everywhere: it is never moved by a time zone. */
export function longDay(day: string, language: Language): string {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number)
  return new Intl.DateTimeFormat(`${language}-CA`, { dateStyle: 'long' }).format(
    new Date(year, month - 1, date),
  )
}

/** When the tax rules, or the financial conventions, were last held against their sources. */
export function RatesCheckedNote({ conventions = false }: { conventions?: boolean }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  return (
    <p className="rates-checked">
      {conventions
        ? text.conventions(longDay(CONVENTIONS_VERIFIED_ON, language))
        : text.rules(longDay(RULES_VERIFIED_ON, language))}
    </p>
  )
}
