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

/** What Tab can reach: laid out, or holding focus already. */
export function focusableIn(container: HTMLElement): HTMLElement[] {
  return [...container.querySelectorAll<HTMLElement>(FOCUSABLE_SELECTOR)].filter(
    (element) => element.getClientRects().length > 0 || element === document.activeElement,
  )
}

export function tryFocus(element: Element | null | undefined) {
  try {
    if (element instanceof HTMLElement) element.focus()
  } catch {
    // The element has gone: focus stays where the browser leaves it.
  }
}

/** The focused element, unless that is the page itself. */
export const focusedElement = () =>
  document.activeElement === document.body ? null : (document.activeElement as HTMLElement | null)

/** Nothing holds the focus, or something that the browser is about to take it from. */
export const isFocusLost = () => focusedElement()?.closest('[inert], :disabled') !== null

/** For what has closed when the control that opened it may have gone too: who works by key goes on in the content. */
export function returnToContent() {
  requestAnimationFrame(() => {
    if (isFocusLost()) document.getElementById('main-content')?.focus({ preventScroll: true })
  })
}

/** What Tab reaches on the page, one after the other. */
export const tabOrder = () =>
  focusableIn(document.body).filter((control) => control.tabIndex >= 0 && !control.closest('[inert]'))

/** For a control that goes when it is pressed by key: the next one on the page takes over the focus. */
export function passFocusOn() {
  const focused = focusedElement()
  // After a tap, a phone would bring up its keyboard for the next field.
  if (!focused?.matches(':focus-visible')) return
  const controls = tabOrder()
  const place = controls.indexOf(focused)
  const nearest = [...controls.slice(place + 1), ...controls.slice(0, place).toReversed()]
  requestAnimationFrame(() => {
    if (isFocusLost()) tryFocus(nearest.find((control) => control.isConnected && !control.closest('[inert]')))
  })
}

/** Focus enters the container at its first control, or at the container itself. */
export function focusInto(container: HTMLElement) {
  if (container.contains(document.activeElement)) return
  const first = focusableIn(container)[0]
  if (!first && !container.hasAttribute('tabindex')) container.tabIndex = -1
  tryFocus(first ?? container)
}

/** Keeps Tab among the container's controls. */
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
