import { useEffectEvent, useLayoutEffect } from 'react'
import { useLocation, useNavigationType } from 'react-router'
import { isRecord } from '../lib/record'
import { getScrollContainer, getScrollTop, scrollToTop } from '../ui/overlay/scroll'

const keyOfEntry = (): string => window.history.state?.key ?? 'default'

/**
 * How far down each history entry was scrolled, by the router's key for it. The browser can't do this itself, since it
 * would scroll before the page is drawn. The page that is loaded begins at its top.
 */
const places = new Map<string, number>([[keyOfEntry(), 0]])

/** A reload loses these values. So each entry also stores its own, once the page hasn't been scrolled for this long. */
const KEEP_AFTER_MS = 300
function keepPlace(key: string) {
  // While the next page is loading, the current entry is already that of the next page.
  if (key === keyOfEntry()) window.history.replaceState({ ...window.history.state, top: getScrollTop() }, '')
}

function keptPlace() {
  const { state } = window.history
  return isRecord(state) && typeof state.top === 'number' ? state.top : 0
}

/** Shows the next page from its top, and returns to the same place after Back. */
export function usePageScroll() {
  const { pathname, key } = useLocation()
  const isReturn = useNavigationType() === 'POP'
  // Removed before the next page is scrolled.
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
