import { type RefCallback, useCallback, useRef, useState } from 'react'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import { hasAnimationPlayed, markAnimationPlayed } from '../../state/playedAnimations/playedAnimations'

/**
 * When an animation plays: each time the component appears, once for each visit, or when the element is first visible.
 */
export type PlayScope = 'page-load' | 'session' | 'viewport'

function whenSeen(element: Element, threshold: number, play: () => void): () => void {
  if (typeof IntersectionObserver === 'undefined') {
    play()
    return () => {}
  }
  const observer = new IntersectionObserver(
    (entries) => {
      if (!entries.some((entry) => entry.isIntersecting)) return
      observer.disconnect()
      play()
    },
    { threshold },
  )
  observer.observe(element)
  return () => observer.disconnect()
}

/** Nothing plays for people who prefer reduced motion. `threshold` is the part of the element that must be visible. */
export function usePlayOnce<E extends Element>(id: string, scope: PlayScope, threshold = 0.3) {
  // It must start with the first paint. Otherwise, the element would appear, disappear, and then be animated.
  const [shouldPlay, setShouldPlay] = useState(() => scope === 'page-load' && !prefersReducedMotion())
  const hasStarted = useRef(shouldPlay)

  const ref: RefCallback<E> = useCallback(
    (element) => {
      if (!element || hasStarted.current || prefersReducedMotion()) return
      const play = () => {
        hasStarted.current = true
        setShouldPlay(true)
      }
      if (scope === 'viewport') return whenSeen(element, threshold, play)
      if (hasAnimationPlayed(id)) return
      const frame = requestAnimationFrame(() => {
        play()
        markAnimationPlayed(id)
      })
      return () => cancelAnimationFrame(frame)
    },
    [id, scope, threshold],
  )
  return { ref, shouldPlay }
}
