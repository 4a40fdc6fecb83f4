import { announceValidation } from '../announce/announce'
import type { ValidationResult } from './fieldRules'
import './fields.css'
import { isSoftWarning } from './validateField'

const INPUT_FLASH_MS = 850

/**
 * Marks the field or replaces its value, depending on the result. The form itself shows messages of hints and blocks.
 */
export function applyValidationFeedback(
  element: Element | null,
  result: ValidationResult | undefined,
  setValue?: (text: string) => void,
) {
  if (!element || !result) return
  const replace = () => {
    if (result.clampedValue !== undefined) setValue?.(String(result.clampedValue))
  }
  if (result.tier === 'silent') replace()
  else if (isSoftWarning(result)) {
    if (result.message) announceValidation(result.message)
  } else if (result.tier === 'flash') {
    element.classList.add('tool-input--flash')
    setTimeout(() => element.classList.remove('tool-input--flash'), INPUT_FLASH_MS)
    replace()
    if (result.ariaAnnouncement) announceValidation(result.ariaAnnouncement)
  }
}
