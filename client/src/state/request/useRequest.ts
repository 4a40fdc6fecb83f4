import { useCallback, useEffect, useState } from 'react'
import type { ApiError, ApiResult } from '../../services/backend/apiResult'

export interface Request<T> {
  /** The last good answer. It stays during a new request, also if that fails. */
  data: T | null
  /** Why the latest request failed; null while a new one runs. */
  error: ApiError | null
  /** The same error, but it stays until a request succeeds. */
  lastError: ApiError | null
  isLoading: boolean
  /** Repeats the request: for "Try again", and for outdated figures. */
  reload: () => void
  /** Applies a change that was made at the backend, without a new request. */
  change: (update: (data: T) => T) => void
}

interface Settled<T> {
  key: string | null
  attempt: number
  data: T | null
  error: ApiError | null
}

/**
 * Sends a request whenever `key` changes; none while it is null. An answer is dropped if the key has changed meanwhile,
 * if a newer request was sent, or if the screen was closed.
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
    // `ask` is a new function each time the component is drawn. Only the key says whether the request is another one.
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
