import { useEffect, useState } from 'react'

/** The current time, updated every minute, for components that show an age. */
export function useMinute(): number {
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const look = () => setNow(Date.now())
    const timer = setInterval(look, 60_000)
    // No timer runs while a machine is asleep. Somebody who wakes it would read yesterday's date beside new prices.
    document.addEventListener('visibilitychange', look)
    return () => {
      clearInterval(timer)
      document.removeEventListener('visibilitychange', look)
    }
  }, [])
  return now
}
