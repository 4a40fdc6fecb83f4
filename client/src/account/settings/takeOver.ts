import { focusInto, isFocusLost } from '../../ui/overlay/focus'

/** For what appears below the control that asked for it, perhaps out of sight. */
export function showWhole(element: HTMLElement | null) {
  // Nothing is returned: newer browsers answer with a promise, which React would take for a way to clean up.
  element?.scrollIntoView?.({ block: 'nearest' })
}

/** A `ref` for what stands in the place of the control that was pressed. */
export function takeOver(element: HTMLElement | null) {
  if (!element || !isFocusLost()) return
  focusInto(element)
  showWhole(element)
}
