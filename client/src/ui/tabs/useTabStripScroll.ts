import { useEffect, useEffectEvent, useRef } from 'react'
import { prefersReducedMotion } from '../../lib/reducedMotion'

export const TAB_STRIP_MARGIN_PX = 12

type Key = string | number

/** Scrolls a horizontal row so that its active item is visible, with a little room beside it. */
export function useTabStripScroll<E extends HTMLElement = HTMLDivElement>(
  activeKey: Key,
  getElement: (key: Key, strip: E) => HTMLElement | null | undefined,
) {
  const stripRef = useRef<E>(null)

  const scrollActiveIntoView = (behavior?: 'auto' | 'smooth') => {
    const strip = stripRef.current
    const item = strip && getElement(activeKey, strip)
    if (!item) return
    const overflow = strip.scrollWidth - strip.clientWidth
    if (overflow <= 0) return
    const { scrollLeft } = strip
    const left = item.getBoundingClientRect().left - strip.getBoundingClientRect().left + scrollLeft
    const right = left + item.offsetWidth
    let target = scrollLeft
    if (left - TAB_STRIP_MARGIN_PX < scrollLeft) target = Math.max(0, left - TAB_STRIP_MARGIN_PX)
    else if (right + TAB_STRIP_MARGIN_PX > scrollLeft + strip.clientWidth) {
      target = Math.min(overflow, right + TAB_STRIP_MARGIN_PX - strip.clientWidth)
    }
    if (target === scrollLeft) return
    strip.scrollTo({ left: target, behavior: behavior ?? (prefersReducedMotion() ? 'auto' : 'smooth') })
  }

  const follow = useEffectEvent(() => scrollActiveIntoView())
  useEffect(() => {
    if (activeKey !== undefined) follow()
  }, [activeKey])
  return { stripRef, scrollActiveIntoView }
}
