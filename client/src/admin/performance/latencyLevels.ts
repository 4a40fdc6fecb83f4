import type { Level } from '../kit/levels'

/** Limits in milliseconds. The median has no "warning" range, since half of all requests are slower than it. */
const LIMITS = {
  p50: { warning: 500, critical: 500 },
  p95: { warning: 500, critical: 1000 },
  p99: { warning: 2000, critical: 2000 },
}

export type Percentile = keyof typeof LIMITS
export const PERCENTILES = Object.keys(LIMITS) as Percentile[]

export function latencyLevel(percentile: Percentile, ms: number | undefined): Level | undefined {
  if (ms === undefined) return undefined
  const { warning, critical } = LIMITS[percentile]
  if (ms > critical) return 'critical'
  return ms > warning ? 'warning' : 'ok'
}

/** The level of "2xx", "4xx" and so on. The backend never redirects, so a 3xx is an error too. */
export const statusClassLevel = (statusClass: string): Level =>
  statusClass === '2xx' ? 'ok' : statusClass === '4xx' ? 'warning' : 'critical'
