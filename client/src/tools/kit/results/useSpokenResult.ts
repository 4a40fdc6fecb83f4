import { useEffect, useRef } from 'react'
import { announce } from '../../../ui/announce/announce'

/** Long enough for the next digit. */
const PAUSE_MS = 1200

const isBeingFilledIn = () => document.activeElement?.closest('.tool-layout-inputs') !== null

/** Reads a new result aloud once typing has paused; not the one that a calculator opens with. */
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
