import { useEffect, useState } from 'react'
import { HISTORY_PAGE_SIZES } from './paging'

const TYPING_PAUSE_MS = 300

/** The search, the filters and the page of the history. They are kept while the composer is open. */
export function useHistoryFilter() {
  const [search, setSearch] = useState('')
  const [asked, setAsked] = useState({ q: '', type: '', limit: HISTORY_PAGE_SIZES[0] as number, offset: 0 })
  const [openId, setOpenId] = useState<string | null>(null)

  useEffect(() => {
    const timer = setTimeout(
      () => setAsked((now) => (now.q === search ? now : { ...now, q: search, offset: 0 })),
      TYPING_PAUSE_MS,
    )
    return () => clearTimeout(timer)
  }, [search])

  return {
    search,
    setSearch,
    asked,
    /** Another choice begins at its first page. */
    choose: (part: { q?: string; type?: string; limit?: number }) =>
      setAsked((now) => ({ ...now, ...part, offset: 0 })),
    goTo: (offset: number) => setAsked((now) => ({ ...now, offset: Math.max(0, offset) })),
    openId,
    toggle: (id: string) => setOpenId((now) => (now === id ? null : id)),
  }
}

export type HistoryFilter = ReturnType<typeof useHistoryFilter>
