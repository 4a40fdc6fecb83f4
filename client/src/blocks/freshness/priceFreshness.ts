import { isWithin } from '../../lib/isWithin'
import { latestSession } from '../../state/portfolio/marketHours'

const FRESH_MS = 15 * 60_000
/** Twice the time between two automatic refreshes. If prices are older than this, the refreshes must be failing. */
const OVERDUE_MS = 60 * 60_000

export interface Refreshes {
  lastRefreshed: Date | null
  isRefreshing: boolean
  lastAttemptFailed: boolean | null
}

/** What to show about the prices, in addition to their age. */
export function priceFreshnessState(
  { lastRefreshed, isRefreshing, lastAttemptFailed }: Refreshes,
  nowMs = Date.now(),
) {
  if (isRefreshing) return 'updating'
  if (!lastRefreshed || isWithin(FRESH_MS, lastRefreshed.getTime(), nowMs)) return 'fresh'
  const { closesMs } = latestSession(nowMs)
  const isOpen = nowMs < closesMs
  // After the market has closed, the last prices of the session stay correct.
  if (!isOpen && lastRefreshed.getTime() >= closesMs) return 'atClose'
  if (lastAttemptFailed || !isWithin(OVERDUE_MS, lastRefreshed.getTime(), nowMs)) return 'stuck'
  return isOpen ? 'fresh' : 'atClose'
}
