import { useEffect, useState } from 'react'
import { createStore, type Store } from '../../lib/store'
import type { ApiResult } from '../../services/backend/apiResult'
import { type Request, useRequest } from '../../state/request/useRequest'

export const RELOAD_SECONDS = 300

export interface AutoReload<T> extends Omit<Request<T>, 'error'> {
  /** When the latest good answer came, in milliseconds. */
  loadedAt: number | null
  /**
   * The time until the next load. It is a store, so that only components that show it are drawn each second: see
   * `ReloadLine`.
   */
  secondsLeft: Store<number>
}

interface Options {
  /** Loads at fixed times, even if the person has loaded by hand in between. */
  isSteady?: boolean
}

interface Loaded<T> {
  answer: T
  at: number
}

/** What a tab shows, asked for every five minutes. After a failure the last good answer stays beside the error. */
export function useAutoReload<T>(
  key: string,
  ask: () => Promise<ApiResult<T>>,
  { isSteady = false }: Options = {},
): AutoReload<T> {
  const { data, lastError, isLoading, reload, change } = useRequest<Loaded<T>>(key, async () => {
    const result = await ask()
    return result.ok ? { ok: true, data: { answer: result.data, at: Date.now() } } : result
  })
  const [secondsLeft] = useState(() => createStore(RELOAD_SECONDS))
  const loadedAt = data?.at ?? null

  useEffect(() => secondsLeft.set(RELOAD_SECONDS), [secondsLeft, loadedAt])

  useEffect(() => {
    const countdown = setInterval(() => {
      const left = secondsLeft.get()
      if (isSteady) return secondsLeft.set(Math.max(left - 1, 0))
      if (left <= 1) reload()
      secondsLeft.set(left <= 1 ? RELOAD_SECONDS : left - 1)
    }, 1000)
    const pace = isSteady ? setInterval(reload, RELOAD_SECONDS * 1000) : undefined
    return () => {
      clearInterval(countdown)
      clearInterval(pace)
    }
  }, [secondsLeft, reload, isSteady])

  return {
    data: data?.answer ?? null,
    lastError,
    isLoading,
    reload,
    change: (update) => change((loaded) => ({ ...loaded, answer: update(loaded.answer) })),
    loadedAt,
    secondsLeft,
  }
}
