import { type FocusEvent, useEffect, useRef, useState } from 'react'

/** The value is released this long after the focus leaves: a press on a button must find it where it was. */
const SETTLE_MS = 300

/**
 * The latest value; but while somebody types in a field inside the element with `holdProps`, the value from when they
 * began. What is drawn from it then doesn't move the field.
 */
export function useHeldWhileTyping<Value extends object>(latest: Value) {
  const [held, setHeld] = useState<Value | null>(null)
  const release = useRef(0)
  useEffect(() => () => clearTimeout(release.current), [])

  const holdProps = {
    onFocus: ({ target }: FocusEvent) => {
      if (!(target instanceof HTMLInputElement)) return
      clearTimeout(release.current)
      setHeld((before) => before ?? latest)
    },
    onBlur: ({ target }: FocusEvent) => {
      // The person is in another window, and will come back to the same field.
      if (document.activeElement === target) return
      clearTimeout(release.current)
      release.current = window.setTimeout(() => setHeld(null), SETTLE_MS)
    },
  }
  return { held: held ?? latest, holdProps }
}
