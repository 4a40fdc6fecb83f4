import {
  type MouseEvent,
  type PointerEvent,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { haptic } from '../../services/hosts/haptics'
import { pauseTextSelection, resumeTextSelection } from '../gestures/textSelection'
import { getScrollContainer } from '../overlay/scroll'
import { createAutoScroll, scrollOffset } from './autoScroll'
import {
  gapOf,
  type ItemBox,
  type ItemRect,
  itemBox,
  makeRoom,
  type ReorderAxis,
  targetIndex,
} from './itemBoxes'
import { moveAlong, settle, startsOnScreen } from './settle'

export const REORDER_SURFACE_IGNORE =
  'input, textarea, select, button, a, [contenteditable="true"], [data-no-hold]'

export interface ReorderOptions {
  /** In their current order. */
  keys: readonly string[]
  /** Once for each move that counts; the list is the caller's to change. */
  onReorder: (from: number, to: number) => void
  axis?: ReorderAxis
  disabled?: boolean
  /** How long a finger holds still before it lifts an item; moving more than `touchCancelPx` scrolls instead. */
  longPressMs?: number
  touchCancelPx?: number
  mouseThresholdPx?: number
  measure?: (element: HTMLElement) => ItemRect
  getScroller?: (handle: HTMLElement) => Element
  surfaceIgnore?: string
  mouseFromSurface?: boolean
}

interface ReorderDragRecord {
  key: string
  from: number
  to: number
  pointerId: number
  handle: HTMLElement
  isSurface: boolean
  scroller: Element
  autoScroll: ReturnType<typeof createAutoScroll>
  /** The pointer on the axis, in the coordinates of what scrolls. */
  startPosition: number
  lastCoordinate: number
  boxes: ItemBox[]
  gap: number
  started: boolean
}

/** A finger that may become a long press. */
interface Press {
  x: number
  y: number
  timer: number
}

/** Positions go straight to the elements; only `dragging` is state. */
export function useReorderDrag(options: ReorderOptions) {
  const {
    keys,
    axis = 'y',
    disabled = false,
    longPressMs = 500,
    touchCancelPx = 10,
    mouseThresholdPx = 6,
  } = options
  const [dragging, setDragging] = useState<string | null>(null)
  const items = useRef(new Map<string, HTMLElement>())
  const itemRefs = useRef(new Map<string, (element: HTMLElement | null) => void>())
  const drag = useRef<ReorderDragRecord | null>(null)
  const press = useRef<Press | null>(null)
  const swallowsClick = useRef(false)
  const stopWaiting = useRef(() => {})
  const finishSettling = useRef(() => {})
  const settleFrom = useRef<Map<string, number> | null>(null)

  const coordinateOf = (event: { clientX: number; clientY: number }) =>
    axis === 'y' ? event.clientY : event.clientX

  const layOut = () => {
    const current = drag.current
    if (!current) return
    const { boxes, from, gap, scroller, startPosition, lastCoordinate } = current
    const delta = lastCoordinate + scrollOffset(scroller, axis) - startPosition
    const to = targetIndex(boxes, from, delta)
    if (to !== current.to) haptic('step')
    current.to = to
    const span = (boxes[from]?.size ?? 0) + gap
    for (const [i, key] of keys.entries()) {
      const shift = i === from ? delta : makeRoom(i, from, to, span)
      const element = items.current.get(key)
      if (element) element.style.transform = i === from || shift ? moveAlong(axis, shift) : ''
    }
  }

  const begin = (handle: HTMLElement, pointerId: number, coordinate: number): boolean => {
    const key = handle.dataset.reorderKey ?? ''
    const from = keys.indexOf(key)
    const elements = keys.map((itemKey) => items.current.get(itemKey))
    if (from < 0 || elements.length < 2 || elements.includes(undefined)) return false
    finishSettling.current()
    const scroller = options.getScroller?.(handle) ?? getScrollContainer()
    const scrolled = scrollOffset(scroller, axis)
    const measure = options.measure ?? ((element: HTMLElement) => element.getBoundingClientRect())
    const boxes = (elements as HTMLElement[]).map((element) => itemBox(measure(element), axis, scrolled))
    drag.current = {
      key,
      from,
      to: from,
      pointerId,
      handle,
      isSurface: handle.dataset.reorderSurface !== undefined,
      scroller,
      autoScroll: createAutoScroll(scroller, axis, layOut),
      startPosition: coordinate + scrolled,
      lastCoordinate: coordinate,
      boxes,
      gap: gapOf(boxes),
      started: false,
    }
    return true
  }

  const lift = () => {
    const current = drag.current
    if (!current) return
    haptic('lift')
    current.started = true
    if (current.isSurface) current.handle.style.touchAction = 'none'
    setDragging(current.key)
    pauseTextSelection()
    try {
      current.handle.setPointerCapture(current.pointerId)
    } catch {
      // The drag works as long as the events keep reaching the element.
    }
    layOut()
  }

  const release = (current: ReorderDragRecord) => {
    current.autoScroll.stop()
    if (current.isSurface) current.handle.style.touchAction = ''
    if (current.handle.hasPointerCapture?.(current.pointerId))
      current.handle.releasePointerCapture(current.pointerId)
    resumeTextSelection()
  }

  const settleNow = () => {
    const before = settleFrom.current
    settleFrom.current = null
    if (before) finishSettling.current = settle(items.current, before, axis)
  }

  const end = (commit: boolean) => {
    const current = drag.current
    drag.current = null
    if (!current?.started) return
    release(current)
    swallowsClick.current = true
    settleFrom.current = startsOnScreen(items.current, axis)
    setDragging(null)
    if (commit && current.to !== current.from) {
      haptic('settle')
      options.onReorder(current.from, current.to)
      // After the caller's redraw: see the layout effect below. Should none come, on the next frame.
      requestAnimationFrame(settleNow)
    } else {
      settleNow()
    }
  }

  useLayoutEffect(() => {
    if (dragging === null) settleNow()
  })

  const cancelDrag = useEffectEvent(() => end(false))
  useEffect(() => {
    if (dragging === null) return
    const onKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return
      event.preventDefault()
      cancelDrag()
    }
    window.addEventListener('keydown', onKey)
    return () => window.removeEventListener('keydown', onKey)
  }, [dragging])

  const cancelPress = () => {
    if (press.current) clearTimeout(press.current.timer)
    press.current = null
  }

  const leave = useEffectEvent(() => {
    cancelPress()
    stopWaiting.current()
    finishSettling.current()
    if (drag.current?.started) release(drag.current)
    drag.current = null
  })
  useEffect(() => () => leave(), [])

  /** A mouse lifts an item once it has moved, so that a click stays a click. */
  const waitForMovement = () => {
    const onMove = (event: globalThis.PointerEvent) => {
      const current = drag.current
      if (!current || event.pointerId !== current.pointerId) {
        stopWaiting.current()
        return
      }
      current.lastCoordinate = coordinateOf(event)
      const moved = current.lastCoordinate + scrollOffset(current.scroller, axis) - current.startPosition
      if (Math.abs(moved) < mouseThresholdPx) return
      stopWaiting.current()
      lift()
    }
    const onRelease = () => {
      stopWaiting.current()
      drag.current = null
    }
    stopWaiting.current()
    window.addEventListener('pointermove', onMove)
    window.addEventListener('pointerup', onRelease)
    window.addEventListener('pointercancel', onRelease)
    stopWaiting.current = () => {
      window.removeEventListener('pointermove', onMove)
      window.removeEventListener('pointerup', onRelease)
      window.removeEventListener('pointercancel', onRelease)
      stopWaiting.current = () => {}
    }
  }

  const start = (event: PointerEvent<HTMLElement>) => {
    swallowsClick.current = false
    cancelPress()
    if (disabled || keys.length < 2) return
    const { currentTarget: handle, pointerId, pointerType, clientX: x, clientY: y } = event
    if (pointerType !== 'touch') {
      if (event.button === 0 && begin(handle, pointerId, coordinateOf(event))) waitForMovement()
      return
    }
    const coordinate = coordinateOf(event)
    const timer = window.setTimeout(() => {
      press.current = null
      if (begin(handle, pointerId, coordinate)) lift()
    }, longPressMs)
    press.current = { x, y, timer }
  }

  const onPointerMove = (event: PointerEvent<HTMLElement>) => {
    const { current: pending } = press
    if (pending && Math.hypot(event.clientX - pending.x, event.clientY - pending.y) > touchCancelPx)
      cancelPress()
    const current = drag.current
    if (!current?.started || event.pointerId !== current.pointerId) return
    current.lastCoordinate = coordinateOf(event)
    current.autoScroll.follow(current.lastCoordinate)
    layOut()
  }

  const onPointerEnd = (commit: boolean) => (event: PointerEvent<HTMLElement>) => {
    cancelPress()
    if (event.pointerId === drag.current?.pointerId && drag.current.started) end(commit)
  }

  const pointerProps = {
    onPointerMove,
    onPointerUp: onPointerEnd(true),
    onPointerCancel: onPointerEnd(false),
    /** The end of a drag is no press on what was dragged. */
    onClickCapture: (event: MouseEvent) => {
      if (!swallowsClick.current) return
      swallowsClick.current = false
      event.preventDefault()
      event.stopPropagation()
    },
  }

  /** Returns the same function for the same key, so that a redraw doesn't register the element anew. */
  const itemRef = useCallback((key: string) => {
    const known = itemRefs.current.get(key)
    if (known) return known
    const register = (element: HTMLElement | null) => {
      if (element) items.current.set(key, element)
      else items.current.delete(key)
    }
    itemRefs.current.set(key, register)
    return register
  }, [])

  const handleRef = useCallback((element: HTMLElement | null) => {
    if (element) element.style.touchAction = 'none'
  }, [])

  /** A started drag from a surface must not scroll the page as well; only a listener that isn't passive can say so. */
  const surfaceRef = useCallback((element: HTMLElement | null) => {
    if (!element) return
    const hold = (event: TouchEvent) => {
      if (drag.current?.started && drag.current.handle === element && event.cancelable) event.preventDefault()
    }
    element.addEventListener('touchmove', hold, { passive: false })
    return () => element.removeEventListener('touchmove', hold)
  }, [])

  /** For a grip inside the item. */
  const handleProps = (key: string) => ({
    'data-reorder-key': key,
    ref: handleRef,
    onPointerDown: start,
    ...pointerProps,
    onContextMenu: (event: MouseEvent) => event.preventDefault(),
  })

  /** For a larger area that also does something else when it is pressed. */
  const surfaceProps = (key: string) => ({
    'data-reorder-key': key,
    'data-reorder-surface': '',
    ref: surfaceRef,
    onPointerDown: (event: PointerEvent<HTMLElement>) => {
      swallowsClick.current = false
      const target = event.target as Element
      const isOnHandle = target.closest('[data-reorder-key]') !== event.currentTarget
      const isOnControl = target.closest(options.surfaceIgnore ?? REORDER_SURFACE_IGNORE) !== null
      const mayDrag = event.pointerType === 'touch' || options.mouseFromSurface
      if (!isOnHandle && !isOnControl && mayDrag) start(event)
    },
    ...pointerProps,
    onContextMenu: (event: MouseEvent) => {
      if (press.current || drag.current?.started) event.preventDefault()
    },
  })

  return { dragging, itemRef, handleProps, surfaceProps }
}
