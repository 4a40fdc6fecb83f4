import { useEffect, useState } from 'react'

const startingNow = (ms: number) => ({ now: Date.now(), end: Date.now() + ms })

/** The whole seconds until something may be done again, and a function that starts the countdown anew. */
export function useCountdown(initialMs = 0): [secondsLeft: number, start: (ms: number) => void] {
  const [{ now, end }, setTimes] = useState(() => startingNow(initialMs))
  const isRunning = end > now
  useEffect(() => {
    if (!isRunning) return
    const timer = setInterval(() => setTimes((times) => ({ ...times, now: Date.now() })), 1000)
    return () => clearInterval(timer)
  }, [isRunning])
  return [isRunning ? Math.ceil((end - now) / 1000) : 0, (ms) => setTimes(startingNow(ms))]
}
