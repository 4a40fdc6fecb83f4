import { focusInto, isFocusLost } from '../../ui/overlay/focus'

/** A `ref` for what appears below the control that asked for it, perhaps out of sight. */
export const showWhole = (element: HTMLElement | null) => element?.scrollIntoView?.({ block: 'nearest' })

/** A `ref` for what stands in the place of the control that was pressed. */
export function takeOver(element: HTMLElement | null) {
  if (!element || !isFocusLost()) return
  focusInto(element)
  showWhole(element)
}
