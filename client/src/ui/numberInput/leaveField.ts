import type { RefObject } from 'react'
import { applyValidationFeedback } from '../fields/applyValidationFeedback'
import type { FieldRule, ValidationResult } from '../fields/fieldRules'
import { validateField } from '../fields/validateField'

export interface ValidatedField {
  value: string
  onChange: (canonical: string) => void
  /** Restored when the field is left blank. */
  defaultValue?: string
  /** Blank has a meaning of its own: only the clear button brings the default back. */
  mayBeBlank?: boolean
  /** Worked out from what was typed in another unit: leaving the field changes nothing. */
  isConverted?: boolean
  validationRule?: FieldRule
  formState?: unknown
  onValidationResult?: (result: ValidationResult | undefined) => void
}

/** What happens when a number field is left. Returns true when nothing more is to be done. */
export const leaveField = (
  field: ValidatedField,
  shown: string,
  outer: RefObject<Element | null>,
): boolean => {
  const {
    value,
    onChange,
    defaultValue,
    mayBeBlank = false,
    isConverted = false,
    validationRule,
    formState,
    onValidationResult,
  } = field
  if (isConverted) return true
  if (shown.trim() === '' && defaultValue !== undefined && !mayBeBlank) {
    onChange(defaultValue)
    return true
  }
  if (!validationRule) return false
  const result = validateField(value, validationRule, { formState })
  applyValidationFeedback(outer.current, result, onChange)
  onValidationResult?.(result)
  return true
}
