import { useId } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { DecimalInput } from './DecimalInput'
import type { EntryField } from './entries'
import { FieldHead } from './FieldHead'
import './manualEntry.css'

interface ScalarFieldInputProps {
  field: EntryField
  value: string
  isInvalid: (place: string) => boolean
  onChange: (text: string) => void
}

export function ScalarFieldInput({ field, value, isInvalid, onChange }: ScalarFieldInputProps) {
  const { language } = useLanguage()
  const id = useId()
  const { hint, example, exampleNote, exampleNoteFr } = field.meta
  const note = language === 'fr' ? exampleNoteFr : exampleNote
  return (
    <div className="health-entry__field">
      <FieldHead field={field} htmlFor={id} />
      <DecimalInput
        id={id}
        aria-describedby={hint && `${id}-hint`}
        placeholder={example ?? ''}
        value={value}
        isInvalid={isInvalid(field.place)}
        onChange={onChange}
      />
      {note && <em>{note}</em>}
    </div>
  )
}
