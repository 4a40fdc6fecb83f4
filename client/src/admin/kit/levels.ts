/** How close something is to its limit. */
export type Level = 'ok' | 'warning' | 'critical'

/** A level as the backend names it. Any other word means that all is well. */
export const levelOf = (status: string | null | undefined): Level =>
  status === 'critical' || status === 'warning' ? status : 'ok'

const WARNING_PCT = 70
const CRITICAL_PCT = 85

/** Used if the backend sends no level. */
export const levelOfPct = (pct: number | null | undefined): Level => {
  if (pct == null || !(pct >= WARNING_PCT)) return 'ok'
  return pct >= CRITICAL_PCT ? 'critical' : 'warning'
}
