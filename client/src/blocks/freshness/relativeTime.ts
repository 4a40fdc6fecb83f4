import type { Language } from '../../lib/language'

type Moment = Date | string | number

/** The age in the largest unit that fits, rounded down. A time in the future counts as now. */
function ageOf(time: Moment, nowMs: number) {
  const minutes = Math.max(0, Math.floor((nowMs - new Date(time).getTime()) / 60_000))
  if (minutes < 60) return { count: minutes, unit: 'minute' } as const
  const hours = Math.floor(minutes / 60)
  return hours < 24
    ? ({ count: hours, unit: 'hour' } as const)
    : ({ count: Math.floor(hours / 24), unit: 'day' } as const)
}

const UNITS = {
  en: { minute: 'm', hour: 'h', day: 'd' },
  fr: { minute: '\u00a0min', hour: '\u00a0h', day: '\u00a0j' },
}

/** How long ago a time was, in a short form. */
export function formatRelativeTime(time: Moment, isFrench: boolean, nowMs = Date.now()): string {
  const { count, unit } = ageOf(time, nowMs)
  if (count === 0) return isFrench ? 'à l’instant' : 'just now'
  if (isFrench) return `il y a ${count}${UNITS.fr[unit]}`
  return unit === 'minute' ? `${count} min ago` : `${count}${UNITS.en[unit]} ago`
}

/** A very short age for the end of a line: 3m, 5h, 2d. French has no such form, and gets the one above. */
export function shortAge(time: Moment, language: Language, nowMs = Date.now()): string {
  if (language === 'fr') return formatRelativeTime(time, true, nowMs)
  const { count, unit } = ageOf(time, nowMs)
  return count + UNITS.en[unit]
}
