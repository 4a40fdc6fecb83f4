import { bilingual } from '../../../lib/bilingual'
import { formatPercentText } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useSharedProfile } from '../../../state/sharedProfile/sharedProfileContext'
import type { ToolField } from '../form/useToolForm'
import { ValueOffer } from './ValueOffer'

const TEXTS = bilingual({
  return: { en: 'Profile return', fr: 'Rendement du profil' },
  returnPill: { en: 'Profile return', fr: 'Profil' },
  inflation: { en: 'Profile inflation', fr: 'Inflation du profil' },
  inflationPill: { en: 'Profile inflation', fr: 'Inflation' },
})

/** Suggests the profile's return, or its inflation, for a field. */
export function ProfileRateOffer({ rate, field }: { rate: 'return' | 'inflation'; field: ToolField }) {
  const { language } = useLanguage()
  const { sharedReturnRate, sharedInflationRate } = useSharedProfile()
  const value = rate === 'return' ? sharedReturnRate : sharedInflationRate
  return (
    <ValueOffer
      field={field}
      value={value}
      shown={formatPercentText(value, language)}
      label={TEXTS[language][rate]}
      pillLabel={TEXTS[language][`${rate}Pill`]}
    />
  )
}
