import type { ApiError } from './apiResult'

/** The wait before the first, the second and the third retry; there is no fourth. */
export const RETRY_DELAYS_MS = [2000, 8000, 32_000]
const RETRY_JITTER_FRACTION = 0.2
const RETRY_DELAY_MAX_MS = 30 * 60 * 1000

/**
 * How long to wait before retry number `attempt` (from 0), or null when it is time to give up. Waits vary a little, so
 * that many devices don't return at the same moment. A wait that the server asked for is never shortened.
 */
export function waitFor(
  error: Pick<ApiError, 'status' | 'retryAfterMs'>,
  attempt = 0,
  random: () => number = Math.random,
): number | null {
  if (typeof error?.status !== 'number') {
    throw new TypeError('retryPolicy.waitFor expects an ApiError from apiFetch')
  }
  const baseMs = RETRY_DELAYS_MS[attempt]
  if (baseMs === undefined) return null
  const askedMs = error.retryAfterMs
  const delayMs =
    askedMs !== undefined && Number.isFinite(askedMs) && askedMs > 0
      ? askedMs + askedMs * RETRY_JITTER_FRACTION * random()
      : baseMs + baseMs * RETRY_JITTER_FRACTION * (2 * random() - 1)
  return Math.min(RETRY_DELAY_MAX_MS, Math.round(delayMs))
}
