import { useState } from 'react'
import type { ApiError, ApiResult } from '../../services/backend/apiResult'
import { useRequest } from '../../state/request/useRequest'
import { operatorMessage } from './callAdmin'

export interface Page<Item, Place> {
  items: readonly Item[]
  /** Where the next page begins; null after the last one. */
  next: Place | null
}

export interface Pages<Item> {
  /** All items so far; null before the first page. They stay until the first page of another list has loaded. */
  items: readonly Item[] | null
  /** The list is asked for, for the first time or again. */
  isLoading: boolean
  isLoadingMore: boolean
  hasMore: boolean
  /** Why the latest page couldn't be loaded. */
  error: string | null
  /** Loads all pages again. */
  reload: () => void
  loadMore: () => Promise<void>
}

type Ask<Item, Place> = (place?: Place) => Promise<ApiResult<Page<Item, Place>>>

/** Adds a page to the items before it. New entries have moved the others on meanwhile, so some may come twice. */
function join<Item extends { id: string }, Place>(
  { items }: Page<Item, Place>,
  following: Page<Item, Place>,
): Page<Item, Place> {
  const known = new Set(items.map(({ id }) => id))
  return { items: [...items, ...following.items.filter(({ id }) => !known.has(id))], next: following.next }
}

/** Loads pages from the first one on, until there are `count` items. */
async function askFor<Item extends { id: string }, Place>(count: number, ask: Ask<Item, Place>) {
  let answer = await ask()
  while (answer.ok && answer.data.next !== null && answer.data.items.length < count) {
    const following = await ask(answer.data.next)
    answer = following.ok ? { ok: true, data: join(answer.data, following.data) } : following
  }
  return answer
}

/** A list that comes page by page. `key` names it: another key is another list, as after another search. */
export function usePages<Item extends { id: string }, Place>(
  key: string,
  ask: Ask<Item, Place>,
): Pages<Item> {
  // After a reload the list is as long as before, so that anyone who works far down in it can go on there.
  const [shown, setShown] = useState<{ key: string; page: Page<Item, Place> } | null>(null)
  const count = shown?.key === key ? shown.page.items.length : 0
  const request = useRequest(key, () => askFor(count, ask))
  const { data, isLoading, reload, change } = request
  if (data && data !== shown?.page) setShown({ key, page: data })
  // A request for the next page. It is only valid as long as the list hasn't changed since.
  const [following, setFollowing] = useState<{ after: typeof data; error: ApiError | null }>()
  const isCurrent = data !== null && following?.after === data
  const isLoadingMore = isCurrent && following.error === null
  const error = request.error ?? (isCurrent && !isLoading ? following.error : null)

  const loadMore = async () => {
    // Without `data`, another list is loading, and this place doesn't belong to it.
    if (!data || data.next === null || isLoading || isLoadingMore) return
    setFollowing({ after: data, error: null })
    const answer = await ask(data.next)
    if (answer.ok) change((now) => (now === data ? join(data, answer.data) : now))
    else setFollowing((now) => (now?.after === data ? { after: data, error: answer.error } : now))
  }
  const page = data ?? shown?.page ?? null
  return {
    items: page?.items ?? null,
    isLoading,
    isLoadingMore,
    hasMore: page !== null && page.next !== null,
    error: error && operatorMessage(error),
    reload,
    loadMore,
  }
}
