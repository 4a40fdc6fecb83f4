import type { Backend } from '../app'
import { manageWaitlist } from '../waitlist'
import type { Answer } from './adminRoutes'
import { countNewFeedback } from './feedback'
import { activeAlerts } from './thresholds'

const DAY_MS = 24 * 3_600_000

/** What waits for an operator. */
export function badgeAnswers(answer: Answer, backend: Backend) {
  const { store, now } = backend
  const waitlist = manageWaitlist(backend)
  const daysSince = (at: string) => Math.floor((now() - Date.parse(at)) / DAY_MS)

  answer('GET /admin/alerts/active', () => activeAlerts(backend))
  answer('GET /admin/feedback/unread-count', () => countNewFeedback(store))
  answer('GET /admin/csv-waitlist/unread-count', () => {
    const waiting = waitlist.list().filter(({ notifiedAt }) => !notifiedAt)
    return { waiting: waiting.length, oldestDays: Math.max(0, ...waiting.map(({ at }) => daysSince(at))) }
  })
}
