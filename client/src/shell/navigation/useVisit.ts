import { type RefObject, useEffect, useState } from 'react'

export const SIDEBAR_HOVER_OPEN_MS = 80
export const SIDEBAR_HOVER_CLOSE_MS = 200

/** An element that has opened a menu or a dialog elsewhere on the page. */
const HAS_OPENED = '[aria-expanded="true"]'

const POINTER_EVENTS = ['pointermove', 'pointerdown', 'pointerup'] as const

/**
 * Whether the sidebar is in use: the pointer or the keyboard focus is in it, whichever moved last, or in something that
 * was opened from it. A finger can't hover, so tapping the sidebar beside its buttons opens it.
 */
export function useVisit(sidebarRef: RefObject<HTMLElement | null>) {
  const [isVisited, setIsVisited] = useState(false)
  useEffect(() => {
    const sidebar = sidebarRef.current
    if (!sidebar) return
    let isHere = false
    let isWanted = false
    let timer: ReturnType<typeof setTimeout> | undefined

    const decide = (openAfterMs: number) => {
      const next = isHere || (isWanted && sidebar.querySelector(HAS_OPENED) !== null)
      if (next === isWanted) return
      isWanted = next
      clearTimeout(timer)
      timer = setTimeout(() => setIsVisited(next), next ? openAfterMs : SIDEBAR_HOVER_CLOSE_MS)
    }
    const onPointer = ({ target, type, pointerType }: PointerEvent) => {
      const isInside = type !== 'pointerleave' && sidebar.contains(target as Node)
      if (pointerType !== 'touch') isHere = isInside
      else if (type !== 'pointerdown' && type !== 'pointerup') return
      else if (!isInside || !(target as Element).closest('button')) isHere = isInside
      decide(SIDEBAR_HOVER_OPEN_MS)
    }
    const onFocus = ({ target }: FocusEvent) => {
      if ((target as Element).matches(':focus-visible')) isHere = sidebar.contains(target as Node)
      decide(0)
    }

    const page = document.documentElement
    // In the capture phase, because code that follows a drag stops these events.
    const early = { capture: true, passive: true }
    for (const type of POINTER_EVENTS) page.addEventListener(type, onPointer, early)
    page.addEventListener('pointerleave', onPointer)
    page.addEventListener('focusin', onFocus)
    return () => {
      clearTimeout(timer)
      for (const type of POINTER_EVENTS) page.removeEventListener(type, onPointer, early)
      page.removeEventListener('pointerleave', onPointer)
      page.removeEventListener('focusin', onFocus)
    }
  }, [sidebarRef])
  return isVisited
}
