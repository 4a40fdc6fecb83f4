import { useState } from 'react'
import type { FeedbackRow } from '../../data/wire/admin/feedback'
import { useAdminGet } from '../api/useAdminGet'
import { callAdmin, operatorMessage } from '../api/callAdmin'

export interface FeedbackFilter {
  tool: string
  status: string
  sentiment: string
}

const MOST_SHOWN = 50

/** The newest feedback that passes the filter. After a failure, the former list stays. */
export function useFeedbackList({ tool, status, sentiment }: FeedbackFilter) {
  const { data, error, isLoading, reload } = useAdminGet('GET /admin/feedback', {
    query: {
      tool: tool || undefined,
      status: status || undefined,
      sentiment: sentiment || undefined,
      limit: MOST_SHOWN,
    },
  })
  const [items, setItems] = useState<readonly FeedbackRow[]>([])
  const [latest, setLatest] = useState(data)
  if (data && data !== latest) {
    setLatest(data)
    setItems(data.feedback ?? [])
  }

  return {
    items,
    isLoading,
    error: error && operatorMessage(error),
    reload,
    /** Whether the backend has taken it. */
    async update(
      id: string,
      change: { status: FeedbackRow['status'] } | { admin_notes: string },
    ): Promise<boolean> {
      const { ok } = await callAdmin('PATCH /admin/feedback/:id', { id, body: change })
      if (ok) setItems((now) => now.map((item) => (item.id === id ? { ...item, ...change } : item)))
      return ok
    },
  }
}
