import { useLayoutEffect, useRef } from 'react'
import { focusedElement, isFocusLost } from '../../../ui/overlay/focus'

/** When the row with the focus disappears, the row that moves up to its place gets the focus. */
export function useRowFocus(count: number) {
  const ref = useRef<HTMLUListElement>(null)
  const place = useRef(-1)

  const onFocus = () => {
    place.current = [...(ref.current?.children ?? [])].findIndex((row) => row.contains(focusedElement()))
  }
  useLayoutEffect(() => {
    const rows = ref.current?.children
    if (!rows || place.current < 0 || !isFocusLost()) return
    const next = rows[Math.min(place.current, rows.length - 1)]
    next?.querySelector<HTMLElement>('[aria-expanded]')?.focus({ preventScroll: true })
  }, [count])
  return { ref, onFocus }
}
