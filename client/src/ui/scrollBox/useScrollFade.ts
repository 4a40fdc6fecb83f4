import { useCallback, useState } from 'react'
import { observeSize } from '../../lib/elementSize'

/** Whether an area scrolls sideways, and whether there is more to its right. */
export function useScrollFade() {
  const [state, setState] = useState({ isScrollable: false, hasMore: false })
  const ref = useCallback((area: HTMLElement | null) => {
    if (!area) return
    const measure = () => {
      const hidden = area.scrollWidth - area.clientWidth
      const next = { isScrollable: hidden > 1, hasMore: hidden > 1 && hidden - area.scrollLeft >= 2 }
      setState((current) =>
        current.isScrollable === next.isScrollable && current.hasMore === next.hasMore ? current : next,
      )
    }
    measure()
    area.addEventListener('scroll', measure, { passive: true })
    const stops = [area, area.firstElementChild].map((element) => element && observeSize(element, measure))
    return () => {
      area.removeEventListener('scroll', measure)
      for (const stop of stops) stop?.()
    }
  }, [])
  return { ref, ...state }
}
