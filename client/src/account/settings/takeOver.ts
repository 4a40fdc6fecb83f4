import { focusInto, isFocusLost } from '../../ui/overlay/focus'

/** Scrolls to something that has appeared below the control that was pressed, perhaps out of sight. */
export function showWhole(element: HTMLElement | null) {
  // Nothing is returned: newer browsers return a promise here, which React would take for a clean-up function.
  element?.scrollIntoView?.({ block: 'nearest' })
}

/** A `ref` for an element that replaces the control that was pressed: it takes the focus. */
export function takeOver(element: HTMLElement | null) {
  if (!element || !isFocusLost()) return
  focusInto(element)
  showWhole(element)
}
