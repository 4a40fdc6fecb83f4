import { useEffect, useEffectEvent, useRef } from 'react'
import { isOffline } from '../../../services/backend/reachability'
import { isWithin } from '../../../lib/isWithin'
import { phoneBridge } from '../../../services/hosts/phoneBridge'

export const AUTO_REFRESH_INTERVAL_MS = 30 * 60_000
/**
 * After a timer was late, the next one comes slightly too early. That must not delay the refresh by another half hour.
 */
const TIMER_SLACK_MS = 1000

/** Refreshes the prices every half hour while the page is visible. */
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
