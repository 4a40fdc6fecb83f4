import { type FocusEvent, useEffect, useEffectEvent, useRef, useState } from 'react'

/** Runs while nobody looks at the toast closely: the pointer or the focus on it stops the clock. */
export function useToastTimer(durationMs: number, leaving: boolean, onEnd: () => void) {
  const [hovered, setHovered] = useState(false)
  const [focused, setFocused] = useState(false)
  const remainingMs = useRef(durationMs)
  const end = useEffectEvent(onEnd)
  const runs = !hovered && !focused && !leaving

  useEffect(() => {
    if (!runs || remainingMs.current <= 0) return
    const start = performance.now()
    const timer = setTimeout(() => end(), remainingMs.current)
    return () => {
      clearTimeout(timer)
      // At least a moment: nothing left would mean that it stays.
      remainingMs.current = Math.max(1, remainingMs.current - (performance.now() - start))
    }
  }, [runs])

  return {
    onPointerEnter: () => setHovered(true),
    onPointerLeave: () => setHovered(false),
    onFocus: () => setFocused(true),
    onBlur: (event: FocusEvent) => setFocused(event.currentTarget.contains(event.relatedTarget)),
  }
}
