import { useEffect, useEffectEvent, useRef } from 'react'
import { isOffline } from '../../../services/backend/reachability'
import { isWithin } from '../../../lib/isWithin'
import { phoneBridge } from '../../../services/hosts/phoneBridge'

export const AUTO_REFRESH_INTERVAL_MS = 30 * 60_000
/** A timer that was late once comes a little early the next time: that must not cost half an hour. */
const TIMER_SLACK_MS = 1000

/** Prices grow old on an open page: every half hour somebody who looks at it gets new ones. */
export function useAutomaticRefresh(refresh: () => void) {
  const lastRefreshAt = useRef(0)
  const refreshIfOld = useEffectEvent((isInFront: boolean) => {
    const isRecent = isWithin(AUTO_REFRESH_INTERVAL_MS - TIMER_SLACK_MS, lastRefreshAt.current)
    if (!isInFront || isOffline() || isRecent) return
    lastRefreshAt.current = Date.now()
    refresh()
  })
  useEffect(() => {
    lastRefreshAt.current = Date.now()
    const look = () => refreshIfOld(document.visibilityState === 'visible')
    const timer = setInterval(look, AUTO_REFRESH_INTERVAL_MS)
    document.addEventListener('visibilitychange', look)
    const stopPhone = phoneBridge.onActiveChange((active) => refreshIfOld(active))
    return () => {
      clearInterval(timer)
      document.removeEventListener('visibilitychange', look)
      stopPhone()
    }
  }, [])
}
