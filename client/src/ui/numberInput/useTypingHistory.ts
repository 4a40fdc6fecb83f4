import { type KeyboardEvent, useRef } from 'react'

/** Changes without a longer pause between them are undone together, in milliseconds. */
const PAUSE_MS = 1_000

const startAt = (value: string) => ({ past: [] as string[], future: [] as string[], value, changedAt: 0 })

/** Ctrl+Z for a field that changes its own text, since the browser then loses its history. */
export function useTypingHistory(value: string, onChange: (value: string) => void) {
  const history = useRef(startAt(value))

  const current = () => {
    // The value was changed from outside, so the earlier steps no longer fit.
    if (history.current.value !== value) history.current = startAt(value)
    return history.current
  }
  const change = (next: string) => {
    const steps = current()
    const now = Date.now()
    if (next !== value) {
      if (now - steps.changedAt > PAUSE_MS) steps.past.push(value)
      steps.future = []
      steps.changedAt = now
      steps.value = next
    }
    onChange(next)
  }
  const step = (from: string[], to: string[]) => {
    const next = from.pop()
    if (next === undefined) return
    to.push(value)
    history.current.value = next
    history.current.changedAt = 0
    onChange(next)
  }
  /** Returns true if the key was one for undoing or redoing. */
  const onHistoryKey = (event: KeyboardEvent) => {
    const key = event.key.toLowerCase()
    if (!(event.ctrlKey || event.metaKey) || event.altKey || (key !== 'z' && key !== 'y')) return false
    event.preventDefault()
    const { past, future } = current()
    if (key === 'y' || event.shiftKey) step(future, past)
    else step(past, future)
    return true
  }
  return { change, onHistoryKey }
}
