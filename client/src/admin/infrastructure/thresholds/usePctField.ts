import { useRef, useState } from 'react'
import { readPct } from './readPct'

/**
 * A percentage that is saved when the field is left or Enter is pressed. Until then the field has what was typed, and
 * keeps it if it couldn't be saved. Changes are sent one after the other, so that the last one counts. `save` returns
 * whether it worked.
 */
export function usePctField(stored: number, save: (pct: number) => Promise<boolean>) {
  const [typed, setTyped] = useState<string | null>(null)
  const [sent, setSent] = useState<number | null>(null)
  const [isFailed, setIsFailed] = useState(false)
  const latest = useRef<number | null>(null)
  const queue = useRef<Promise<unknown>>(Promise.resolve())

  const commit = () => {
    const pct = typed === null ? null : readPct(typed)
    setTyped(null)
    setIsFailed(false)
    if (pct === null || pct === (sent ?? stored)) return
    latest.current = pct
    setSent(pct)
    queue.current = queue.current.then(async () => {
      // A newer change was made while this one was waiting.
      if (latest.current !== pct) return
      const isDone = await save(pct)
      if (latest.current !== pct) return
      latest.current = null
      setSent(null)
      if (isDone) return
      setTyped((now) => now ?? String(pct))
      setIsFailed(true)
    })
  }
  return {
    value: typed ?? String(sent ?? stored),
    type: setTyped,
    commit,
    cancel() {
      setTyped(null)
      setIsFailed(false)
    },
    isSaving: sent !== null,
    isFailed,
  }
}
