import { type PointerEvent, useCallback, useRef } from 'react'
import { getScrollContainer } from '../overlay/scroll'
import { followPointer } from './followPointer'
import { type HeldItem, holdItem } from './holdItem'
import type { ItemRect, ReorderAxis } from './itemBoxes'
import type { ItemElements } from './useItemElements'

export interface HoldOptions {
  /** In their current order. */
  keys: readonly string[]
  axis?: ReorderAxis
  /** How long a finger holds still before it lifts an item; moving more than `touchCancelPx` scrolls instead. */
  longPressMs?: number
  touchCancelPx?: number
  mouseThresholdPx?: number
  measure?: (element: HTMLElement) => ItemRect
  getScroller?: (handle: HTMLElement) => Element
}

/** Lifts an item: a mouse once it has moved, so that a click stays a click; a finger once it has held still. */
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
  /** A started drag from a surface must not scroll the page as well; only a listener that isn't passive can say so. */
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
    /** What is held now, lifted or not yet. */
    item: () => held.current,
    /** The same, and it is held no longer. */
    takeItem() {
      const item = held.current
      held.current = null
      return item
    },
    coordinateOf,
    isPressing: () => press.current !== null,
    cancelPress,
    /** A finger that moves scrolls the page instead. */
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
    /** The list goes away. */
    leave() {
      cancelPress()
      stopWaiting.current()
      if (held.current?.isLifted()) held.current.release()
      held.current = null
    },
  }
}
