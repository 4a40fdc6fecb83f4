/** How near its limit something is. */
export type Level = 'ok' | 'warning' | 'critical'

/** A level as the backend names it. Any other word stands for nothing that needs attention. */
export const levelOf = (status: string | null | undefined): Level =>
  status === 'critical' || status === 'warning' ? status : 'ok'

const WARNING_PCT = 70
const CRITICAL_PCT = 85

/** Where the backend sends no level along. */
export const levelOfPct = (pct: number | null | undefined): Level => {
  if (pct == null || !(pct >= WARNING_PCT)) return 'ok'
  return pct >= CRITICAL_PCT ? 'critical' : 'warning'
}
