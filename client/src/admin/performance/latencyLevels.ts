import type { Level } from '../kit/levels'

/** Milliseconds that are still fine. A median has no middle ground: half of all requests are slower. */
const LIMITS = {
  p50: { warning: 500, critical: 500 },
  p95: { warning: 500, critical: 1000 },
  p99: { warning: 2000, critical: 2000 },
}

export type Percentile = keyof typeof LIMITS
export const PERCENTILES = Object.keys(LIMITS) as Percentile[]

export function latencyLevel(percentile: Percentile, ms: number): Level {
  const { warning, critical } = LIMITS[percentile]
  if (ms > critical) return 'critical'
  return ms > warning ? 'warning' : 'ok'
}

/** Of "2xx", "4xx" and so on. The backend redirects nobody, so that a 3xx is a fault too. */
export const statusClassLevel = (statusClass: string): Level =>
  statusClass === '2xx' ? 'ok' : statusClass === '4xx' ? 'warning' : 'critical'
