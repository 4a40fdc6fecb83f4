import { useEffectEvent, useLayoutEffect } from 'react'
import { useLocation, useNavigationType } from 'react-router'
import { getScrollContainer, getScrollTop, scrollToTop } from '../ui/overlay/scroll'

/** How far down each entry of the history was left. The browser would look for the place before the page is drawn. */
const places = new Map<string, number>()

/** A link from far down a page opens the next one at its top, and Back finds a page where it was left. */
export function usePageScroll() {
  const { pathname, key } = useLocation()
  const isReturn = useNavigationType() === 'POP'
  // Gone before the next page is scrolled.
  useLayoutEffect(() => {
    const remember = () => places.set(key, getScrollTop())
    window.addEventListener('scroll', remember, { capture: true, passive: true })
    return () => window.removeEventListener('scroll', remember, { capture: true })
  }, [key])

  const findPlace = useEffectEvent(() => {
    if (isReturn) getScrollContainer().scrollTop = places.get(key) ?? 0
    else scrollToTop()
  })
  useLayoutEffect(() => {
    if (pathname) findPlace()
  }, [pathname])
}
