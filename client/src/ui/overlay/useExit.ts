import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'

/**
 * One way to leave: `leave(done)` plays the exit for its time, then calls `done`. A second press meanwhile does
 * nothing, and `done` is called too when the component goes earlier than its animation.
 */
export function useExit(exitMs: number) {
  const [leaving, setLeaving] = useState(false)
  const pending = useRef<{ timer: number; done: () => void } | null>(null)

  const leave = useCallback(
    (done: () => void) => {
      if (pending.current) return
      setLeaving(true)
      const timer = window.setTimeout(() => {
        pending.current = null
        setLeaving(false)
        done()
      }, exitMs)
      pending.current = { timer, done }
    },
    [exitMs],
  )

  /** The owner has closed it already: no animation, and nothing more to call. */
  const cancel = useCallback(() => {
    if (!pending.current) return
    clearTimeout(pending.current.timer)
    pending.current = null
    setLeaving(false)
  }, [])

  useEffect(
    () => () => {
      const left = pending.current
      if (!left) return
      pending.current = null
      clearTimeout(left.timer)
      left.done()
    },
    [],
  )

  return { leaving, leave, cancel }
}

/** Calls the function of the last drawing: the owner may have drawn again during the exit. */
export function useLatest(callback: () => void) {
  const latest = useRef(callback)
  useLayoutEffect(() => {
    latest.current = callback
  })
  return useCallback(() => latest.current(), [])
}
