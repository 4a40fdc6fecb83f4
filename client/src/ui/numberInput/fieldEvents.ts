import type { FocusEvent, SyntheticEvent } from 'react'
import { sendForm } from '../form/sendForm'

/**
 * Selects the whole figure, so that typing replaces it. This happens twice: at once, because on a busy page the first
 * digits can arrive before any timer, and a moment later, because after a press the browser places the caret.
 */
export function selectOnFocus(event: FocusEvent<HTMLInputElement>) {
  const input = event.currentTarget
  input.select()
  let hasTyped = false
  const remember = () => {
    hasTyped = true
  }
  input.addEventListener('input', remember, { once: true })
  setTimeout(() => {
    input.removeEventListener('input', remember)
    // If a digit was typed before the timer, it must not be selected, since the next one would replace it.
    if (hasTyped || input.ownerDocument.activeElement !== input) return
    input.select()
    // If a number is longer than its field, show its first digits.
    input.scrollLeft = 0
  })
}

export const preventDefaultHandler = (event: SyntheticEvent) => event.preventDefault()

const FIELDS = 'input:not([disabled]):not([tabindex="-1"]), select:not([disabled]):not([tabindex="-1"])'

/** What Enter does in a field: it goes to the next one, and in the last one it sends the form. */
export function goToNextField(input: HTMLInputElement, event: SyntheticEvent) {
  const { form } = input
  const fields = Array.from((form ?? document).querySelectorAll<HTMLElement>(FIELDS))
  const next = fields.includes(input) ? fields[fields.indexOf(input) + 1] : undefined
  if (!next && !form) return
  event.preventDefault()
  if (next) next.focus()
  else if (form) sendForm(form)
}
