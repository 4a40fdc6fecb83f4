import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'

/**
 * One way to leave: `leave(answer)` plays the exit for its time, then gives the answer. A second press
 * meanwhile does nothing, and an answer is never lost when the component goes earlier than its animation.
 */
export function useExit(exitMs: number) {
  const [leaving, setLeaving] = useState(false)
  const pending = useRef<{ timer: number; answer: () => void } | null>(null)

  const leave = useCallback(
    (answer: () => void) => {
      if (pending.current) return
      setLeaving(true)
      const timer = window.setTimeout(() => {
        pending.current = null
        setLeaving(false)
        answer()
      }, exitMs)
      pending.current = { timer, answer }
    },
    [exitMs],
  )

  /** The owner has decided already: no animation, no answer. */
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
      left.answer()
    },
    [],
  )

  return { leaving, leave, cancel }
}

/** The answer that the owner last gave: it may have been drawn again during the exit. */
export function useLatest(answer: () => void) {
  const latest = useRef(answer)
  useLayoutEffect(() => {
    latest.current = answer
  })
  return useCallback(() => latest.current(), [])
}
