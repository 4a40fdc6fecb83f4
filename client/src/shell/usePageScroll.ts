import { useEffectEvent, useLayoutEffect } from 'react'
import { useLocation, useNavigationType } from 'react-router'
import { isRecord } from '../lib/record'
import { getScrollContainer, getScrollTop, scrollToTop } from '../ui/overlay/scroll'

const keyOfEntry = (): string => window.history.state?.key ?? 'default'

/**
 * How far down each entry of the history was left, by the router's name for it. The browser would look for the place
 * before the page is drawn. The entry that is loaded begins at its top.
 */
const places = new Map<string, number>([[keyOfEntry(), 0]])

/** A reload forgets them: each entry keeps its own place too, once the page has come to rest. */
const KEEP_AFTER_MS = 300
function keepPlace(key: string) {
  // While the next page loads, its entry stands there already.
  if (key === keyOfEntry()) window.history.replaceState({ ...window.history.state, top: getScrollTop() }, '')
}

function keptPlace() {
  const { state } = window.history
  return isRecord(state) && typeof state.top === 'number' ? state.top : 0
}

/** A link from far down a page opens the next one at its top, and Back finds a page where it was left. */
export function usePageScroll() {
  const { pathname, key } = useLocation()
  const isReturn = useNavigationType() === 'POP'
  // Gone before the next page is scrolled.
  useLayoutEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const remember = () => {
      places.set(key, getScrollTop())
      clearTimeout(timer)
      timer = setTimeout(() => keepPlace(key), KEEP_AFTER_MS)
    }
    window.addEventListener('scroll', remember, { capture: true, passive: true })
    return () => {
      clearTimeout(timer)
      window.removeEventListener('scroll', remember, { capture: true })
    }
  }, [key])

  const findPlace = useEffectEvent(() => {
    if (isReturn) getScrollContainer().scrollTop = places.get(key) ?? keptPlace()
    else scrollToTop()
  })
  useLayoutEffect(() => {
    if (pathname) findPlace()
  }, [pathname])
}
