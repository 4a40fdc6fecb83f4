import { isWithin } from '../../lib/isWithin'
import { latestSession } from '../../state/portfolio/marketHours'

const FRESH_MS = 15 * 60_000
/** Twice the time between two refreshes of a page that somebody looks at: by then they don't get through. */
const OVERDUE_MS = 60 * 60_000

export interface Refreshes {
  lastRefreshed: Date | null
  isRefreshing: boolean
  lastAttemptFailed: boolean | null
}

/** What is to be said of the prices beside their age. */
export function priceFreshnessState(
  { lastRefreshed, isRefreshing, lastAttemptFailed }: Refreshes,
  nowMs = Date.now(),
) {
  if (isRefreshing) return 'updating'
  if (!lastRefreshed || isWithin(FRESH_MS, lastRefreshed.getTime(), nowMs)) return 'fresh'
  const { closesMs } = latestSession(nowMs)
  const isOpen = nowMs < closesMs
  // Once the market has closed, the session's last prices stay the right ones.
  if (!isOpen && lastRefreshed.getTime() >= closesMs) return 'atClose'
  if (lastAttemptFailed || !isWithin(OVERDUE_MS, lastRefreshed.getTime(), nowMs)) return 'stuck'
  return isOpen ? 'fresh' : 'atClose'
}
