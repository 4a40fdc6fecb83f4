import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'

/**
 * `leave(done)` plays the closing animation, then calls `done`. A second call during the animation does nothing. If the
 * component is removed before the end, `done` is called then.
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

  /** For when the owner has already closed it: stops the animation, and doesn't call `done`. */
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

/** Always calls the latest version of a function, also if the owner was drawn again during the animation. */
export function useLatest(callback: () => void) {
  const latest = useRef(callback)
  useLayoutEffect(() => {
    latest.current = callback
  })
  return useCallback(() => latest.current(), [])
}
