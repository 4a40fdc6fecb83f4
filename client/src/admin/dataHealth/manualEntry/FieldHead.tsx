import { Info } from 'lucide-react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { type EntryField, fieldLabel } from './entries'
import './manualEntry.css'

interface FieldHeadProps {
  field: EntryField
  /** The id of the input, if there is only one. */
  htmlFor?: string
}

/** The label of a field, its name in the code, and a note about it. */
export function FieldHead({ field, htmlFor }: FieldHeadProps) {
  const { language } = useLanguage()
  const label = fieldLabel(field, language)
  const hint = language === 'fr' ? field.meta.hintFr : field.meta.hint
  return (
    <div className="health-entry__head">
      <div>
        {htmlFor ? <label htmlFor={htmlFor}>{label}</label> : <strong>{label}</strong>}{' '}
        <code>{field.fieldName}</code>
      </div>
      {hint && (
        <p id={htmlFor && `${htmlFor}-hint`}>
          <Info size={12} aria-hidden />
          {hint}
        </p>
      )}
    </div>
  )
}
