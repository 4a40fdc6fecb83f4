import { useRef, useState } from 'react'
import { readPct } from './readPct'

/**
 * A percentage that is saved when the field is left or Enter is pressed. Until then the field has what was typed.
 * Changes are sent one after the other, so that the last one counts.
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
      // A newer change was made while this one was waiting.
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
