import { CONVENTIONS_VERIFIED_ON, RULES_VERIFIED_ON } from '../../../data/calculatorDefaults'
import { TAX_YEAR } from '../../../data/taxYear/federal'
import { bilingual } from '../../../lib/bilingual'
import { formatLongDate } from '../../../lib/format'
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

/** When the tax rules, or the financial conventions, were last compared with their sources. */
export function RatesCheckedNote({ conventions = false }: { conventions?: boolean }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  return (
    <p className="rates-checked">
      {conventions
        ? text.conventions(formatLongDate(CONVENTIONS_VERIFIED_ON, language))
        : text.rules(formatLongDate(RULES_VERIFIED_ON, language))}
    </p>
  )
}
