import { useCallback, useEffect, useState } from 'react'
import type { ApiResult } from '../../services/backend/apiResult'
import { useAuth } from '../../state/auth/authContext'
import { callAdmin } from '../api/callAdmin'
import { type AdminCounts, NO_COUNTS } from './badges'
import type { AdminTabKey } from './tabs'

interface Source {
  /** Tabs that show these counts themselves: while one of them opens, the counts aren't loaded here. */
  tabs: readonly AdminTabKey[]
  load: () => Promise<ApiResult<Partial<AdminCounts>>>
}

const read = async <T>(
  call: Promise<ApiResult<T>>,
  toCounts: (answer: T) => Partial<AdminCounts>,
): Promise<ApiResult<Partial<AdminCounts>>> => {
  const answer = await call
  return answer.ok ? { ...answer, data: toCounts(answer.data) } : answer
}

/** A parameter that is different each time, so that no cache answers. */
const fresh = () => ({ query: { _: Date.now() } })

const SOURCES: readonly Source[] = [
  {
    tabs: ['infrastructure', 'usage'],
    load: () => read(callAdmin('GET /admin/alerts/active'), (alerts) => ({ alerts })),
  },
  {
    tabs: ['feedback'],
    load: () => read(callAdmin('GET /admin/feedback/unread-count', fresh()), (feedback) => ({ feedback })),
  },
  {
    tabs: ['csv-waitlist'],
    load: () =>
      read(callAdmin('GET /admin/csv-waitlist/unread-count', fresh()), (csvWaitlist) => ({ csvWaitlist })),
  },
  {
    tabs: ['data-health'],
    load: () =>
      read(callAdmin('GET /admin/data-sources/unread-count', fresh()), (dataSources) => ({ dataSources })),
  },
  {
    tabs: ['mission-control'],
    load: () =>
      read(callAdmin('GET /admin/mission/status', fresh()), ({ pendingDecisions, unresolvedFindings }) => {
        const blockers = [pendingDecisions, unresolvedFindings].map((part) => part.bySeverity.blocker ?? 0)
        return { missionBlockers: blockers.reduce((sum, count) => sum + count) }
      }),
  },
]

/** What waits for an operator: loaded at first, and again at each change of tab. A failure changes nothing. */
export function useCounts() {
  const { profile, refreshProfile } = useAuth()
  const [counts, setCounts] = useState(NO_COUNTS)
  const [isBannerDismissed, setIsBannerDismissed] = useState(false)

  /** Returns true if the backend has refused a request because this person isn't an operator. */
  const load = useCallback(async (shownTab?: AdminTabKey) => {
    const asked = SOURCES.filter(({ tabs }) => !shownTab || !tabs.includes(shownTab))
    const answers = await Promise.all(
      asked.map(async (source) => {
        const answer = await source.load()
        if (!answer.ok) return answer.error.status === 403
        setCounts((now) => ({ ...now, ...answer.data }))
        if (answer.data.alerts) setIsBannerDismissed(false)
        return false
      }),
    )
    return answers.includes(true)
  }, [])
  useEffect(() => void load(), [load, profile])

  return {
    counts,
    async reload(shownTab: AdminTabKey) {
      // Somebody who isn't an operator any more: their new profile closes the panel.
      if (await load(shownTab)) await refreshProfile()
    },
    isBannerDismissed,
    dismissBanner: () => setIsBannerDismissed(true),
  }
}
