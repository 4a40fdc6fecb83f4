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
  /** Once for each move that counts; the list is the caller's to change. */
  onReorder: (from: number, to: number) => void
  disabled?: boolean
  surfaceIgnore?: string
  mouseFromSurface?: boolean
}

/** Puts the items of a list in another order, by mouse or finger. */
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
      // After the caller's redraw: see the layout effect below. Should none come, on the next frame.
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
      // Before anything on the page: a dialog or full screen would close with it.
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
    /** The end of a drag is no press on what was dragged. */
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
    /** For a grip inside the item. */
    handleProps: (key: string) => ({
      'data-reorder-key': key,
      ref: handleRef,
      onPointerDown: start,
      ...pointerProps,
      onContextMenu: (event: MouseEvent) => event.preventDefault(),
    }),
    /** For a larger area that also does something else when it is pressed. */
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
