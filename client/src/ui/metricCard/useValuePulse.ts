import { useEffect, useRef, useState } from 'react'

interface Pulse<T> {
  active: boolean
  /** The value before the changes that are now marked. */
  from: T
}

/**
 * Marks a value for a moment after it has changed and then stayed the same. So a figure that changes with every key is
 * marked only once.
 */
export function useValuePulse<T>(value: T, { pulseMs = 200, debounceMs = 280 } = {}): Pulse<T> {
  const [pulse, setPulse] = useState<Pulse<T>>({ active: false, from: value })
  const last = useRef(value)
  const burst = useRef<{ from: T } | null>(null)
  const pulseTimer = useRef(0)

  useEffect(() => {
    if (last.current === value) return
    burst.current ??= { from: last.current }
    last.current = value
    const timer = setTimeout(() => {
      const from = burst.current?.from ?? value
      burst.current = null
      setPulse({ active: true, from })
      clearTimeout(pulseTimer.current)
      pulseTimer.current = window.setTimeout(() => setPulse({ active: false, from }), pulseMs)
    }, debounceMs)
    return () => clearTimeout(timer)
  }, [value, pulseMs, debounceMs])
  useEffect(() => () => clearTimeout(pulseTimer.current), [])
  return pulse
}

/** While a number is marked: 1 if it rose, -1 if it fell. Otherwise null. */
export function useChangeDirection(value: number, pulseMs: number): 1 | -1 | null {
  const { active, from } = useValuePulse(value, { pulseMs })
  if (!active || !Number.isFinite(from) || !Number.isFinite(value) || from === value) return null
  return value > from ? 1 : -1
}
