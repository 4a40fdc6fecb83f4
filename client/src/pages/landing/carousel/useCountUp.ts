import { useEffect, useState } from 'react'
import { isDocumentVisible, prefersReducedMotion } from '../../../lib/reducedMotion'

const COUNT_UP_MS = 650
const START_SHARE = 0.15

/** Counts a figure up to its value when it appears. */
export function useCountUp(figure: number) {
  const [share, setShare] = useState(() => (prefersReducedMotion() || !isDocumentVisible() ? 1 : START_SHARE))

  useEffect(() => {
    if (prefersReducedMotion() || !isDocumentVisible()) return
    let start: number | undefined
    const draw = (now: number) => {
      start ??= now
      const progress = Math.min((now - start) / COUNT_UP_MS, 1)
      setShare(START_SHARE + (1 - START_SHARE) * progress)
      if (progress < 1) frame = requestAnimationFrame(draw)
    }
    let frame = requestAnimationFrame(draw)
    // Shows the final value at once in a background tab, where browsers draw no frames.
    const finish = () => {
      cancelAnimationFrame(frame)
      setShare(1)
    }
    document.addEventListener('visibilitychange', finish)
    return () => {
      cancelAnimationFrame(frame)
      document.removeEventListener('visibilitychange', finish)
    }
  }, [])

  return Math.round(figure * share)
}
