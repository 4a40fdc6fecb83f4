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
import { type HoldOptions, useHold } from './useHold'
import { useItemElements } from './useItemElements'
import { useSettling } from './useSettling'

export const REORDER_SURFACE_IGNORE =
  'input, textarea, select, button, a, [contenteditable="true"], [data-no-hold]'

export interface ReorderOptions extends HoldOptions {
  /** Called once for each item that was moved to another place. The caller changes the order of the list. */
  onReorder: (from: number, to: number) => void
  disabled?: boolean
  surfaceIgnore?: string
  mouseFromSurface?: boolean
}

/** Lets people change the order of a list, by mouse or finger. */
export function useReorderDrag(options: ReorderOptions) {
  const { keys, axis = 'y', disabled = false } = options
  const [dragging, setDragging] = useState<string | null>(null)
  const { elements, itemRef } = useItemElements()
  const settling = useSettling(elements, axis)
  const hold = useHold(options, elements, settling.finish)
  const swallowsClick = useRef(false)

  const end = (commit: boolean) => {
    const item = hold.takeItem()
    if (!item?.isLifted()) return
    item.release()
    swallowsClick.current = true
    settling.noteStarts()
    setDragging(null)
    if (commit && item.target() !== item.from) {
      haptic('settle')
      options.onReorder(item.from, item.target())
      // The layout effect below does this once the caller has drawn the new order. If it isn't drawn, this happens in
      // the next frame.
      requestAnimationFrame(settling.settle)
    } else {
      settling.settle()
    }
  }
  useLayoutEffect(() => {
    if (dragging === null) settling.settle()
  })

  const cancelDrag = useEffectEvent(() => end(false))
  useEffect(() => {
    if (dragging === null) return
    const onKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return
      event.preventDefault()
      // Stops the event before others get it: Escape would also close a dialog or leave full screen.
      event.stopPropagation()
      cancelDrag()
    }
    window.addEventListener('keydown', onKey, true)
    return () => window.removeEventListener('keydown', onKey, true)
  }, [dragging])

  const leave = useEffectEvent(() => {
    hold.leave()
    settling.finish()
  })
  useEffect(() => () => leave(), [])

  const start = (event: PointerEvent<HTMLElement>) => {
    swallowsClick.current = false
    hold.cancelPress()
    if (disabled || keys.length < 2) return
    hold.begin(event, (item) => {
      setDragging(item.key)
      item.lift()
    })
  }

  const onPointerEnd = (commit: boolean) => (event: PointerEvent<HTMLElement>) => {
    hold.cancelPress()
    const item = hold.item()
    if (item?.isLifted() && event.pointerId === item.pointerId) end(commit)
  }
  const pointerProps = {
    onPointerMove(event: PointerEvent<HTMLElement>) {
      hold.cancelPressIfMoved(event)
      const item = hold.item()
      if (item?.isLifted() && event.pointerId === item.pointerId) item.follow(hold.coordinateOf(event))
    },
    onPointerUp: onPointerEnd(true),
    onPointerCancel: onPointerEnd(false),
    /** The click at the end of a drag must not press the item that was dragged. */
    onClickCapture(event: MouseEvent) {
      if (!swallowsClick.current) return
      swallowsClick.current = false
      event.preventDefault()
      event.stopPropagation()
    },
  }

  const handleRef = useCallback((element: HTMLElement | null) => {
    if (element) element.style.touchAction = 'none'
  }, [])

  return {
    dragging,
    itemRef,
    /** Properties for a grip inside the item. */
    handleProps: (key: string) => ({
      'data-reorder-key': key,
      ref: handleRef,
      onPointerDown: start,
      ...pointerProps,
      onContextMenu: (event: MouseEvent) => event.preventDefault(),
    }),
    /** Properties for a larger area that also reacts to clicks. */
    surfaceProps: (key: string) => ({
      'data-reorder-key': key,
      'data-reorder-surface': '',
      ref: hold.surfaceRef,
      onPointerDown(event: PointerEvent<HTMLElement>) {
        swallowsClick.current = false
        const target = event.target as Element
        const isOnHandle = target.closest('[data-reorder-key]') !== event.currentTarget
        const isOnControl = target.closest(options.surfaceIgnore ?? REORDER_SURFACE_IGNORE) !== null
        const mayDrag = event.pointerType === 'touch' || options.mouseFromSurface
        if (!isOnHandle && !isOnControl && mayDrag) start(event)
      },
      ...pointerProps,
      onContextMenu(event: MouseEvent) {
        if (hold.isPressing() || hold.item()?.isLifted()) event.preventDefault()
      },
    }),
  }
}
