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
  if (!first || !last) return
  const current = document.activeElement
  const outside = !container.contains(current) || current === container
  if (event.shiftKey ? outside || current === first : outside || current === last) {
    event.preventDefault()
    tryFocus(event.shiftKey ? last : first)
  }
}
