import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { handleBack, isAnyPopupOpen, useAnyPopupOpen } from '../state/backStack/backStack'
import { doubleEntry, isLowerTwin, makeEntrySingle, placeOfEntry } from '../state/backStack/historyEntry'

/**
 * Lets Back close what is open above the page, without leaving the page. The browser has already left the page's
 * history entry by then, so it is sent back to it.
 */
export function DialogBack() {
  const location = useLocation()
  const place = useRef(0)
  const isReturning = useRef(false)
  const notePlace = () => {
    place.current = placeOfEntry(window.history.state)
  }
  useLayoutEffect(() => {
    if (location) notePlace()
  }, [location])

  // The page was loaded at the lower copy of an entry, and stays there.
  useLayoutEffect(makeEntrySingle, [])
  const isOpen = useAnyPopupOpen()
  useEffect(() => {
    // The browser is returning to the upper copy, so no new one is needed.
    if (!isOpen || isReturning.current) return
    doubleEntry()
    notePlace()
  }, [isOpen])

  const onPop = useEffectEvent((event: PopStateEvent) => {
    const steps = place.current - placeOfEntry(event.state)
    const isBetween = isLowerTwin(event.state) && steps > 0
    const isLeaving = window.location.pathname !== location.pathname && steps !== 0
    if (isReturning.current) isReturning.current = false
    // If a popup doesn't close, Back must still leave the page.
    else if ((isBetween || isLeaving) && isAnyPopupOpen() && handleBack()) {
      isReturning.current = true
      window.history.go(steps)
    } else {
      notePlace()
      makeEntrySingle()
      if (!isBetween) return
      window.history.back()
    }
    event.stopImmediatePropagation()
  })
  // The router's own layout effect runs after those of its children. If this listener came second, the router would
  // already have changed the page.
  useLayoutEffect(() => {
    const pop = (event: PopStateEvent) => onPop(event)
    window.addEventListener('popstate', pop)
    return () => window.removeEventListener('popstate', pop)
  }, [])
  return null
}
