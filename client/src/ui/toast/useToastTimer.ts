import { type FocusEvent, useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'

/** Whether the pointer or the focus is on the element that gets these handlers. */
export function useCloseLook() {
  const [hovered, setHovered] = useState(false)
  const [focused, setFocused] = useState(false)
  const lookProps = {
    onPointerEnter: () => setHovered(true),
    onPointerLeave: () => setHovered(false),
    onFocus: () => setFocused(true),
    onBlur: (event: FocusEvent) => setFocused(event.currentTarget.contains(event.relatedTarget)),
  }
  return { isLookedAt: hovered || focused, lookProps }
}

function followVisibility(listener: () => void) {
  document.addEventListener('visibilitychange', listener)
  return () => document.removeEventListener('visibilitychange', listener)
}

/**
 * Counts down the time of a toast. The clock stops while the pointer or the focus is on it, and while the page is
 * hidden, so that people still see the toast when they return.
 */
export function useToastTimer(durationMs: number, leaving: boolean, onEnd: () => void) {
  const { isLookedAt, lookProps } = useCloseLook()
  const remainingMs = useRef(durationMs)
  const end = useEffectEvent(onEnd)
  const hidden = useSyncExternalStore(followVisibility, () => document.hidden)
  const runs = !isLookedAt && !hidden && !leaving

  useEffect(() => {
    if (!runs || remainingMs.current <= 0) return
    const start = performance.now()
    const timer = setTimeout(() => end(), remainingMs.current)
    return () => {
      clearTimeout(timer)
      // At least 1, because 0 would mean that the toast stays.
      remainingMs.current = Math.max(1, remainingMs.current - (performance.now() - start))
    }
  }, [runs])

  return lookProps
}
