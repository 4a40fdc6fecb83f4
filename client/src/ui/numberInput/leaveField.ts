import type { RefObject } from 'react'
import { applyValidationFeedback } from '../fields/applyValidationFeedback'
import type { FieldRule, ValidationResult } from '../fields/fieldRules'
import { validateField } from '../fields/validateField'

export interface ValidatedField {
  value: string
  onChange: (canonical: string) => void
  /** Put back if the person leaves the field empty. */
  defaultValue?: string
  /** Whether an empty field means something. The default then comes back only through the clear button. */
  mayBeBlank?: boolean
  /** Whether the value was calculated from another unit. Leaving the field then changes nothing. */
  isConverted?: boolean
  validationRule?: FieldRule
  formState?: unknown
  onValidationResult?: (result: ValidationResult | undefined) => void
}

/** What happens when the person leaves a number field. Returns true when nothing else needs to be done. */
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
