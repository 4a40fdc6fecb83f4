import type { FocusEvent, SyntheticEvent } from 'react'

/**
 * The whole figure is selected, ready to be replaced: at once, since a busy page may take the first digits before any
 * timer, and a tick later, since the browser sets the caret after a press.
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
    // A first digit can be faster: selected, it would go with the second one.
    if (hasTyped || input.ownerDocument.activeElement !== input) return
    input.select()
    // Of a number longer than its field, the first digits tell most.
    input.scrollLeft = 0
  })
}

export const preventDefaultHandler = (event: SyntheticEvent) => event.preventDefault()

const FIELDS = 'input:not([disabled]):not([tabindex="-1"]), select:not([disabled]):not([tabindex="-1"])'

/** What Enter does in a field: on to the next one, and from the last one the form is sent. */
export function goToNextField(input: HTMLInputElement, event: SyntheticEvent) {
  const { form } = input
  const fields = Array.from((form ?? document).querySelectorAll<HTMLElement>(FIELDS))
  const next = fields.includes(input) ? fields[fields.indexOf(input) + 1] : undefined
  if (!next && !form) return
  event.preventDefault()
  if (next) next.focus()
  else form?.requestSubmit()
}
