import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { isRecord } from '../lib/record'
import { handleBack } from '../state/backStack/backStack'
import { isAnyModalOpen } from '../state/openModals/openModals'

/** How the router counts the entries of the history. */
const placeOf = (state: unknown) => (isRecord(state) && typeof state.idx === 'number' ? state.idx : 0)

/**
 * Back that would change the page beneath a dialog closes the dialog instead. The browser has left the page's entry
 * by then: it is sent back there. Inside the application its views see to this.
 */
export function DialogBack() {
  const location = useLocation()
  const place = useRef(0)
  const isReturning = useRef(false)
  useLayoutEffect(() => {
    if (location) place.current = placeOf(window.history.state)
  }, [location])

  const onPop = useEffectEvent((event: PopStateEvent) => {
    const steps = place.current - placeOf(event.state)
    if (isReturning.current) isReturning.current = false
    else {
      const isLeaving = window.location.pathname !== location.pathname && steps !== 0
      // A dialog that nothing closes must not hold anybody on the page.
      if (!isLeaving || !isAnyModalOpen() || !handleBack()) return
      isReturning.current = true
      window.history.go(steps)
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
