export const FOCUSABLE_SELECTOR = [
  'a[href]',
  'area[href]',
  'input:not([disabled])',
  'select:not([disabled])',
  'textarea:not([disabled])',
  'button:not([disabled])',
  '[tabindex]:not([tabindex="-1"])',
  'summary',
].join(',')

/** The elements that Tab can reach: visible ones, and the one that has the focus. */
export function focusableIn(container: HTMLElement): HTMLElement[] {
  return [...container.querySelectorAll<HTMLElement>(FOCUSABLE_SELECTOR)].filter(
    (element) => element.getClientRects().length > 0 || element === document.activeElement,
  )
}

export function tryFocus(element: Element | null | undefined) {
  try {
    if (element instanceof HTMLElement) element.focus()
  } catch {
    // The element has disappeared. The focus stays where the browser put it.
  }
}

/** The focused element; null if it is the page itself. */
export const focusedElement = () =>
  document.activeElement === document.body ? null : (document.activeElement as HTMLElement | null)

/** Whether nothing has the focus, or an element that is about to lose it because it was disabled. */
export const isFocusLost = () => focusedElement()?.closest('[inert], :disabled') !== null

/**
 * For when something has closed, and the control that opened it may have disappeared too: anyone who uses the keyboard
 * continues in the content.
 */
export function returnToContent() {
  requestAnimationFrame(() => {
    if (isFocusLost()) document.getElementById('main-content')?.focus({ preventScroll: true })
  })
}

/** The elements of the page that Tab reaches, in this order. */
export const tabOrder = () =>
  focusableIn(document.body).filter((control) => control.tabIndex >= 0 && !control.closest('[inert]'))

/** For a control that disappears when it is pressed by keyboard: the next one on the page gets the focus. */
export function passFocusOn() {
  const focused = focusedElement()
  // After a tap, focusing the next field would open the phone's keyboard.
  if (!focused?.matches(':focus-visible')) return
  const controls = tabOrder()
  const place = controls.indexOf(focused)
  const nearest = [...controls.slice(place + 1), ...controls.slice(0, place).toReversed()]
  requestAnimationFrame(() => {
    if (isFocusLost()) tryFocus(nearest.find((control) => control.isConnected && !control.closest('[inert]')))
  })
}

/** Moves the focus to the first control in the container, or to the container itself. */
export function focusInto(container: HTMLElement) {
  if (container.contains(document.activeElement)) return
  const first = focusableIn(container)[0]
  if (!first && !container.hasAttribute('tabindex')) container.tabIndex = -1
  tryFocus(first ?? container)
}

/** Keeps Tab inside the container. */
export function cycleTab(event: KeyboardEvent, container: HTMLElement) {
  const controls = focusableIn(container)
  const first = controls[0]
  const last = controls.at(-1)
  if (!first || !last) return event.preventDefault()
  const current = document.activeElement
  const outside = !container.contains(current) || current === container
  if (event.shiftKey ? outside || current === first : outside || current === last) {
    event.preventDefault()
    tryFocus(event.shiftKey ? last : first)
  }
}
