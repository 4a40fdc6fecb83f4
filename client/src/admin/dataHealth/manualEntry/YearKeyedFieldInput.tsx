import { isRecord } from '../../../lib/record'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import { DecimalInput } from './DecimalInput'
import { type Entry, type EntryField, fieldLabel } from './entries'
import { FieldHead } from './FieldHead'
import './manualEntry.css'
import { TEXTS } from './texts'

type YearlyEntry = Extract<Entry, { kind: 'yearly' }>

interface YearKeyedFieldInputProps {
  field: EntryField
  entry: YearlyEntry
  isInvalid: (place: string) => boolean
  onChange: (entry: YearlyEntry) => void
}

export function YearKeyedFieldInput({ field, entry, isInvalid, onChange }: YearKeyedFieldInputProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { place, approved } = field
  const label = fieldLabel(field, language)
  const yearCount = isRecord(approved) ? Object.keys(approved).length : 0
  return (
    <div className="health-entry__field">
      <FieldHead field={field} />
      <p>{text.yearsOnRecord(yearCount)}</p>
      <div className="health-entry__year">
        <NumberInput
          plain
          value={entry.year}
          placeholder={text.year}
          ariaLabel={text.yearlyYear(label)}
          ariaInvalid={isInvalid(`${place} year`)}
          onChange={(year) => onChange({ ...entry, year })}
        />
        <DecimalInput
          value={entry.value}
          placeholder={text.value}
          aria-label={text.yearlyValue(label)}
          isInvalid={isInvalid(`${place} value`)}
          onChange={(value) => onChange({ ...entry, value })}
        />
      </div>
    </div>
  )
}
