import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { handleBack, isAnyPopupOpen, useAnyPopupOpen } from '../state/backStack/backStack'
import { doubleEntry, isLowerTwin, makeEntrySingle, placeOfEntry } from '../state/backStack/historyEntry'

/**
 * Back closes what is open above the page, and leaves the page alone. The browser has left the page's entry by then: it
 * is sent back there.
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

  // A page that was loaded there stays there.
  useLayoutEffect(makeEntrySingle, [])
  const isOpen = useAnyPopupOpen()
  useEffect(() => {
    // On the way back to the upper entry there is no need for another one.
    if (!isOpen || isReturning.current) return
    doubleEntry()
    notePlace()
  }, [isOpen])

  const onPop = useEffectEvent((event: PopStateEvent) => {
    const steps = place.current - placeOfEntry(event.state)
    const isBetween = isLowerTwin(event.state) && steps > 0
    const isLeaving = window.location.pathname !== location.pathname && steps !== 0
    if (isReturning.current) isReturning.current = false
    // A popup that nothing closes must not hold anybody on the page.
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
  // The router listens from its own layout effect, which comes after those of its children: it would change the page.
  useLayoutEffect(() => {
    const pop = (event: PopStateEvent) => onPop(event)
    window.addEventListener('popstate', pop)
    return () => window.removeEventListener('popstate', pop)
  }, [])
  return null
}
