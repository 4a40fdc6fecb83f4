import type { Backend } from '../app'
import type { Answer } from './adminRoutes'

const DAY_MS = 24 * 3_600_000

/** What waits for an operator. */
export function badgeAnswers(answer: Answer, { store, now }: Backend) {
  const daysSince = (at: string) => Math.floor((now() - Date.parse(at)) / DAY_MS)

  answer('GET /admin/alerts/active', () => [])
  answer('GET /admin/feedback/unread-count', () => ({ new: store.list('feedback').length, negativeNew: 0 }))
  answer('GET /admin/csv-waitlist/unread-count', () => {
    const waiting = store.list<{ at: string }>('csv-waitlist')
    return { waiting: waiting.length, oldestDays: Math.max(0, ...waiting.map(({ at }) => daysSince(at))) }
  })
}
