import { type PointerEvent, useCallback, useRef } from 'react'
import { getScrollContainer } from '../overlay/scroll'
import { followPointer } from './followPointer'
import { type HeldItem, holdItem } from './holdItem'
import type { ItemRect, ReorderAxis } from './itemBoxes'
import type { ItemElements } from './useItemElements'

export interface HoldOptions {
  /** The keys of the items in their current order. */
  keys: readonly string[]
  axis?: ReorderAxis
  /**
   * How long a finger must rest on an item before it is lifted. If the finger moves by more than `touchCancelPx` first,
   * it scrolls instead.
   */
  longPressMs?: number
  touchCancelPx?: number
  mouseThresholdPx?: number
  measure?: (element: HTMLElement) => ItemRect
  getScroller?: (handle: HTMLElement) => Element
}

/** Lifts an item: with a mouse once it has moved, so that clicks still work, with a finger once it has rested there. */
export function useHold(options: HoldOptions, elements: ItemElements, onMeasure: () => void) {
  const { keys, axis = 'y', longPressMs = 500, touchCancelPx = 10, mouseThresholdPx = 6 } = options
  const held = useRef<HeldItem | null>(null)
  const press = useRef<{ x: number; y: number; timer: number } | null>(null)
  const stopWaiting = useRef(() => {})
  const coordinateOf = (event: { clientX: number; clientY: number }) =>
    axis === 'y' ? event.clientY : event.clientX

  const hold = (handle: HTMLElement, pointerId: number, coordinate: number) => {
    onMeasure()
    held.current = holdItem({
      keys,
      elements: elements.current,
      axis,
      handle,
      pointerId,
      coordinate,
      scroller: options.getScroller?.(handle) ?? getScrollContainer(),
      measure: options.measure ?? ((element) => element.getBoundingClientRect()),
    })
    return held.current
  }
  const cancelPress = () => {
    if (press.current) clearTimeout(press.current.timer)
    press.current = null
  }
  /** A drag must not scroll the page as well. Only a listener that isn't passive can prevent this. */
  const surfaceRef = useCallback((element: HTMLElement | null) => {
    if (!element) return
    const holdPage = (event: TouchEvent) => {
      const item = held.current
      if (item?.isLifted() && item.handle === element && event.cancelable) event.preventDefault()
    }
    element.addEventListener('touchmove', holdPage, { passive: false })
    return () => element.removeEventListener('touchmove', holdPage)
  }, [])

  return {
    surfaceRef,
    /** The item that is held, whether it is lifted yet or not. */
    item: () => held.current,
    /** Returns the item that is held, and lets it go. */
    takeItem() {
      const item = held.current
      held.current = null
      return item
    },
    coordinateOf,
    isPressing: () => press.current !== null,
    cancelPress,
    /** A finger that moves before the item is lifted scrolls the page. */
    cancelPressIfMoved({ clientX, clientY }: PointerEvent) {
      const { current: pending } = press
      if (pending && Math.hypot(clientX - pending.x, clientY - pending.y) > touchCancelPx) cancelPress()
    },
    begin(event: PointerEvent<HTMLElement>, onLift: (item: HeldItem) => void) {
      const { currentTarget: handle, pointerId, pointerType, clientX: x, clientY: y } = event
      const coordinate = coordinateOf(event)
      if (pointerType === 'touch') {
        const timer = window.setTimeout(() => {
          press.current = null
          const item = hold(handle, pointerId, coordinate)
          if (item) onLift(item)
        }, longPressMs)
        press.current = { x, y, timer }
        return
      }
      const item = event.button === 0 && hold(handle, pointerId, coordinate)
      if (!item) return
      stopWaiting.current()
      stopWaiting.current = followPointer(
        (move) => {
          if (move.pointerId !== pointerId) return stopWaiting.current()
          if (item.follow(coordinateOf(move)) < mouseThresholdPx) return
          stopWaiting.current()
          onLift(item)
        },
        () => {
          held.current = null
        },
      )
    },
    /** To be called when the list is removed. */
    leave() {
      cancelPress()
      stopWaiting.current()
      if (held.current?.isLifted()) held.current.release()
      held.current = null
    },
  }
}
