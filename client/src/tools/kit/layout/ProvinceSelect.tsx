import { PROVINCES } from '../../../data/taxYear/provinces'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { CustomSelect } from '../../../ui/select/CustomSelect'

/** Wide enough for the longest name, though the field's column is narrower. */
const LIST_WIDTH_PX = 232

/** In French the names have another order than the codes. */
const IN_ORDER = {
  en: PROVINCES,
  fr: PROVINCES.toSorted((a, b) => a.nameFr.localeCompare(b.nameFr, 'fr-CA')),
}

interface ProvinceSelectProps {
  /** A two-letter code, or nothing. */
  value: string
  onChange: (code: string) => void
  /** Allows the choice to be removed again. */
  optional?: boolean
  id?: string
  ariaLabel?: string
}

export function ProvinceSelect({ value, onChange, optional, id, ariaLabel }: ProvinceSelectProps) {
  const { language } = useLanguage()
  return (
    <CustomSelect
      value={value}
      onChange={onChange}
      id={id}
      ariaLabel={ariaLabel}
      dropdownMinWidth={LIST_WIDTH_PX}
    >
      {optional && <option value="">Province</option>}
      {IN_ORDER[language].map((province) => (
        <option key={province.code} value={province.code}>
          {language === 'fr' ? province.nameFr : province.name}
        </option>
      ))}
    </CustomSelect>
  )
}
