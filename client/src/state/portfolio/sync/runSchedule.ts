import { isDeviceOffline } from '../../../services/backend/reachability'

/** After failures, the waits before the next attempt get longer and longer. */
const FIRST_RETRY_MS = 5000
const LAST_RETRY_MS = 300_000

/** Plans the next run. There is never more than one planned. */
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
      // Without a network, no attempt is planned: a run starts anyway when the connection is back.
      if (!isDeviceOffline()) runIn(retryMs)
      retryMs = Math.min(2 * retryMs, LAST_RETRY_MS)
    },
    noteSuccess() {
      retryMs = FIRST_RETRY_MS
    },
    stop: () => clearTimeout(next),
  }
}
