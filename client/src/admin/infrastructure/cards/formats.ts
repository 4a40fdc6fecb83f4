import { MISSING } from '../../../lib/format'

const MINUTE_MS = 60_000
const HOUR_MS = 60 * MINUTE_MS
const DAY_MS = 24 * HOUR_MS

/** "5 min ago", to the nearest. */
export function formatAgo(time: string | null | undefined, isFrench = false): string {
  const age = Date.now() - Date.parse(time ?? '')
  if (Number.isNaN(age)) return MISSING
  if (age < MINUTE_MS) return isFrench ? 'à l’instant' : '< 1 min ago'
  const say = (unitMs: number, en: string, fr: string) => {
    const count = Math.round(age / unitMs)
    return isFrench ? `il y a ${count} ${fr}` : `${count}${en} ago`
  }
  if (age < HOUR_MS) return say(MINUTE_MS, ' min', 'min')
  return age < DAY_MS ? say(HOUR_MS, 'h', 'h') : say(DAY_MS, 'd', 'j')
}

/** A rounded percentage. It is never 0% or 100% unless that is exactly true. */
export function formatPctBounded(rate: number | null | undefined, count: number, total: number): string {
  if (rate == null) return MISSING
  if (rate === 0 && count > 0) return '<1%'
  return rate === 100 && count < total ? '>99%' : `${rate}%`
}
