import { useCallback, useEffect, useState } from 'react'
import { useAuth } from '../../state/auth/authContext'
import { callAdmin } from '../api/callAdmin'
import { type AdminCounts, NO_COUNTS } from './badges'
import type { AdminTabKey } from './tabs'

interface Source {
  /** These show the same themselves. */
  tabs: readonly AdminTabKey[]
  load: () => Promise<Partial<AdminCounts> | null>
}

// A body that isn't what it should be counts for nothing.
const SOURCES: readonly Source[] = [
  {
    tabs: ['infrastructure', 'usage'],
    async load() {
      const answer = await callAdmin('GET /admin/alerts/active')
      return answer.ok ? { alerts: Array.isArray(answer.data) ? answer.data : [] } : null
    },
  },
  {
    tabs: ['feedback'],
    async load() {
      const answer = await callAdmin('GET /admin/feedback/unread-count', { query: { _: Date.now() } })
      return answer.ok ? { feedback: answer.data } : null
    },
  },
  {
    tabs: ['csv-waitlist'],
    async load() {
      const answer = await callAdmin('GET /admin/csv-waitlist/unread-count', { query: { _: Date.now() } })
      return answer.ok ? { csvWaitlist: answer.data } : null
    },
  },
  {
    tabs: ['data-health'],
    async load() {
      const answer = await callAdmin('GET /admin/data-sources/unread-count', { query: { _: Date.now() } })
      return answer.ok ? { dataSources: answer.data } : null
    },
  },
  {
    tabs: ['mission-control'],
    async load() {
      const answer = await callAdmin('GET /admin/mission/status', { query: { _: Date.now() } })
      if (!answer.ok) return null
      const { pendingDecisions, unresolvedFindings } = answer.data
      const blockers = [pendingDecisions, unresolvedFindings].map((part) => part?.bySeverity?.blocker ?? 0)
      return { missionBlockers: blockers.reduce((sum, count) => sum + count) }
    },
  },
]

/** What waits for an operator: asked for at first, and again at each change of tab. A failure changes nothing. */
export function useCounts() {
  const { profile } = useAuth()
  const [counts, setCounts] = useState(NO_COUNTS)
  const [isBannerDismissed, setIsBannerDismissed] = useState(false)

  const load = useCallback((shownTab?: AdminTabKey) => {
    for (const source of SOURCES) {
      if (shownTab && source.tabs.includes(shownTab)) continue
      void source.load().then((part) => {
        if (!part) return
        setCounts((now) => ({ ...now, ...part }))
        if (part.alerts) setIsBannerDismissed(false)
      })
    }
  }, [])
  useEffect(() => load(), [load, profile])

  return { counts, reload: load, isBannerDismissed, dismissBanner: () => setIsBannerDismissed(true) }
}
