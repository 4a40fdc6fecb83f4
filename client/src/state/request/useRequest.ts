import { useCallback, useEffect, useState } from 'react'
import type { ApiError, ApiResult } from '../../services/backend/apiResult'

export interface Request<T> {
  /** The last good answer. It stays while it is asked for again, also when that fails. */
  data: T | null
  /** Why the latest try failed; null while a new one runs. */
  error: ApiError | null
  /** The same, but it stays until an answer is good. */
  lastError: ApiError | null
  isLoading: boolean
  /** Asks again: for "Try again", and for figures that have grown old. */
  reload: () => void
  /** For what was changed at the backend since: the answer needn't be asked for again. */
  change: (update: (data: T) => T) => void
}

interface Settled<T> {
  key: string | null
  attempt: number
  data: T | null
  error: ApiError | null
}

/**
 * Asks for what `key` names whenever that changes; null asks for nothing. An answer that arrives after the key has
 * changed, after a newer question or after the screen has gone is dropped.
 */
export function useRequest<T>(key: string | null, ask: () => Promise<ApiResult<T>>): Request<T> {
  const [attempt, setAttempt] = useState(0)
  const [settled, setSettled] = useState<Settled<T> | null>(null)

  useEffect(() => {
    if (key === null) return
    let isLatest = true
    void ask().then((answer) => {
      if (!isLatest) return
      setSettled((before) => ({
        key,
        attempt,
        data: answer.ok ? answer.data : before?.key === key ? before.data : null,
        error: answer.ok ? null : answer.error,
      }))
    })
    return () => {
      isLatest = false
    }
    // `ask` is a new function at each drawing; what it asks for is told by the key.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [key, attempt])

  const reload = useCallback(() => setAttempt((count) => count + 1), [])
  const change = useCallback(
    (update: (data: T) => T) =>
      setSettled((now) => (now && now.data !== null ? { ...now, data: update(now.data) } : now)),
    [],
  )
  const ofKey = settled?.key === key ? settled : null
  const isLoading = key !== null && ofKey?.attempt !== attempt
  const lastError = ofKey?.error ?? null
  const error = isLoading ? null : lastError
  return { data: ofKey?.data ?? null, error, lastError, isLoading, reload, change }
}
