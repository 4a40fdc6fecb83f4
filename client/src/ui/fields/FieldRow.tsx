import { type ReactNode, useId } from 'react'
import { FieldErrorText } from './FieldErrorText'
import type { ValidationResult } from './fieldRules'
import './cells.css'

/** The text of an error. A "flash" result only marks the field, so it has none. */
export function validationErrorText(error: string | ValidationResult | undefined, fr: boolean) {
  if (error === undefined || typeof error === 'string') return error
  return error.tier === 'hint' || error.tier === 'block' ? error.message?.[fr ? 'fr' : 'en'] : undefined
}

interface FieldRowProps {
  label: ReactNode
  children: ReactNode
  /** Pixels. */
  valueWidth?: number
  indent?: number
  compact?: boolean
  error?: string | ValidationResult
  fr?: boolean
  errorId?: string
}

/** One line in a list of figures: the name on the left, its field on the right. */
export function FieldRow(props: FieldRowProps) {
  const { label, children, valueWidth = 150, indent = 0, compact = false, error, fr = false, errorId } = props
  const ownId = useId()
  const text = validationErrorText(error, fr)
  return (
    <div
      className="field-row"
      data-compact={compact}
      style={{ gridTemplateColumns: `auto minmax(16px, 1fr) ${valueWidth}px`, paddingLeft: indent }}
    >
      <span className="field-row__label">{label}</span>
      <span className="field-row__leader" />
      <div>{children}</div>
      {text && (
        <div className="field-row__error">
          <FieldErrorText id={errorId ?? `${ownId}-error`}>{text}</FieldErrorText>
        </div>
      )}
    </div>
  )
}
