import { haptic } from '../../services/hosts/haptics'
import { pauseTextSelection, resumeTextSelection } from '../gestures/textSelection'
import { createAutoScroll, scrollOffset } from './autoScroll'
import { gapOf, type ItemRect, itemBox, makeRoom, type ReorderAxis, targetIndex } from './itemBoxes'
import { moveAlong } from './settle'

interface HoldOptions {
  keys: readonly string[]
  elements: ReadonlyMap<string, HTMLElement>
  axis: ReorderAxis
  /** The element on which the pointer was pressed. */
  handle: HTMLElement
  pointerId: number
  /** The position of the pointer along the axis. */
  coordinate: number
  scroller: Element
  measure: (element: HTMLElement) => ItemRect
}

export type HeldItem = NonNullable<ReturnType<typeof holdItem>>

/**
 * An item that is held by the pointer. Once it is lifted, it follows the pointer, and the others make room. Positions
 * are written directly to the elements. Null if there are too few items to reorder.
 */
export function holdItem(options: HoldOptions) {
  const { keys, elements, axis, handle, pointerId, scroller, measure } = options
  const key = handle.dataset.reorderKey ?? ''
  const from = keys.indexOf(key)
  const items = keys.map((itemKey) => elements.get(itemKey)).filter((element) => element !== undefined)
  if (from < 0 || items.length < 2 || items.length < keys.length) return null
  const scrolled = scrollOffset(scroller, axis)
  const boxes = items.map((element) => itemBox(measure(element), axis, scrolled))
  const span = (boxes[from]?.size ?? 0) + gapOf(boxes)
  const isSurface = handle.dataset.reorderSurface !== undefined
  const start = options.coordinate + scrolled
  let last = options.coordinate
  let to = from
  let isLifted = false

  /** The distance that the item has moved. Scrolling counts too. */
  const moved = () => last + scrollOffset(scroller, axis) - start

  function layOut() {
    const delta = moved()
    const next = targetIndex(boxes, from, delta)
    if (next !== to) haptic('step')
    to = next
    for (const [i, itemKey] of keys.entries()) {
      const shift = i === from ? delta : makeRoom(i, from, to, span)
      const element = elements.get(itemKey)
      if (element) element.style.transform = i === from || shift ? moveAlong(axis, shift) : ''
    }
  }
  const autoScroll = createAutoScroll(scroller, axis, layOut)

  return {
    key,
    from,
    pointerId,
    handle,
    isLifted: () => isLifted,
    target: () => to,
    /** Returns the distance of the pointer from where it was pressed. */
    follow(coordinate: number) {
      last = coordinate
      if (isLifted) {
        autoScroll.follow(last)
        layOut()
      }
      return Math.abs(moved())
    },
    lift() {
      haptic('lift')
      isLifted = true
      if (isSurface) handle.style.touchAction = 'none'
      pauseTextSelection()
      try {
        handle.setPointerCapture(pointerId)
      } catch {
        // The browser refused to capture the pointer. The drag still works for as long as the element gets the events.
      }
      layOut()
    },
    release() {
      autoScroll.stop()
      if (isSurface) handle.style.touchAction = ''
      if (handle.hasPointerCapture?.(pointerId)) handle.releasePointerCapture(pointerId)
      resumeTextSelection()
    },
  }
}
