import { useSyncExternalStore } from 'react'

function onReturn(look: () => void) {
  document.addEventListener('visibilitychange', look)
  return () => document.removeEventListener('visibilitychange', look)
}

/**
 * The current year, also for somebody who comes back to a page that was left open over New Year. Unlike `useMinute`, it
 * doesn't draw a whole calculator anew every minute.
 */
export const useThisYear = () => useSyncExternalStore(onReturn, () => new Date().getFullYear())
