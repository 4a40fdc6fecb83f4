import { isDeviceOffline } from '../../../services/backend/reachability'

/** What couldn't be sent is tried again, less and less often. */
const FIRST_RETRY_MS = 5000
const LAST_RETRY_MS = 300_000

/** When the next run begins: there is never more than one to come. */
export function createRunSchedule(run: () => void) {
  let next: ReturnType<typeof setTimeout> | undefined
  let retryMs = FIRST_RETRY_MS
  const runIn = (ms: number) => {
    clearTimeout(next)
    next = setTimeout(run, ms)
  }
  return {
    runIn,
    runAfterFailure() {
      // The connection's return is noticed by itself.
      if (!isDeviceOffline()) runIn(retryMs)
      retryMs = Math.min(2 * retryMs, LAST_RETRY_MS)
    },
    noteSuccess() {
      retryMs = FIRST_RETRY_MS
    },
    stop: () => clearTimeout(next),
  }
}
