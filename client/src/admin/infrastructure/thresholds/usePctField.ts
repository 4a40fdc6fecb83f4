import { useRef, useState } from 'react'
import { readPct } from './readPct'

/**
 * A share that is kept once the field is left or Enter is pressed. Until then it holds what was typed. Changes go out one
 * after another, so that the last one counts.
 */
export function usePctField(stored: number, save: (pct: number) => Promise<unknown>) {
  const [typed, setTyped] = useState<string | null>(null)
  const [sent, setSent] = useState<number | null>(null)
  const latest = useRef<number | null>(null)
  const queue = useRef<Promise<unknown>>(Promise.resolve())

  const commit = () => {
    const pct = typed === null ? null : readPct(typed)
    setTyped(null)
    if (pct === null || pct === (sent ?? stored)) return
    latest.current = pct
    setSent(pct)
    queue.current = queue.current.then(async () => {
      // Overtaken while it waited.
      if (latest.current !== pct) return
      await save(pct)
      if (latest.current !== pct) return
      latest.current = null
      setSent(null)
    })
  }
  return {
    value: typed ?? String(sent ?? stored),
    type: setTyped,
    commit,
    cancel: () => setTyped(null),
    isSaving: sent !== null,
  }
}
