import { useEffectEvent, useLayoutEffect } from 'react'

/** Places a floating element beside its anchor: now, and whenever anything scrolls or the window changes its size. */
export function useFollowAnchor(active: boolean, place: () => void) {
  const follow = useEffectEvent(place)
  useLayoutEffect(() => {
    if (!active) return
    const update = () => follow()
    update()
    window.addEventListener('scroll', update, { capture: true, passive: true })
    window.addEventListener('resize', update)
    return () => {
      window.removeEventListener('scroll', update, { capture: true })
      window.removeEventListener('resize', update)
    }
  }, [active])
}
