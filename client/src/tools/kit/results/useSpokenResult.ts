import { useEffect, useRef } from 'react'
import { announce } from '../../../ui/announce/announce'

/** Longer than the usual time between two digits. */
const PAUSE_MS = 1200

const isBeingFilledIn = () => document.activeElement?.closest('.tool-layout-inputs') !== null

/** Makes screen readers read a new result once typing has paused. The first result of a calculator isn't read. */
export function useSpokenResult(words: string) {
  const known = useRef<string>(undefined)
  useEffect(() => {
    known.current ??= isBeingFilledIn() ? '' : words
    if (known.current === words) return
    const timer = setTimeout(() => {
      known.current = words
      announce(words)
    }, PAUSE_MS)
    return () => clearTimeout(timer)
  }, [words])
}
