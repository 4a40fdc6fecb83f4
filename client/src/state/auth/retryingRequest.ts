import { apiFetch } from '../../services/backend/apiFetch'
import { waitFor } from '../../services/backend/retryPolicy'

/** Repeats a request until there is an answer, a limited number of times. Returns a function that stops it. */
export function requestWithRetries(path: string, onAnswer: (answer: unknown) => void): () => void {
  let stopped = false
  let timer: ReturnType<typeof setTimeout> | undefined
  async function attempt(number: number) {
    const answer = await apiFetch(path, { silent: true })
    if (stopped) return
    if (answer.ok) return onAnswer(answer.data)
    const delayMs = waitFor(answer.error, number)
    if (delayMs !== null) timer = setTimeout(() => void attempt(number + 1), delayMs)
  }
  void attempt(0)
  return () => {
    stopped = true
    clearTimeout(timer)
  }
}
