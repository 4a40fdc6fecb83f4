import type { Language } from '../../lib/language'

type Moment = Date | string | number

/** In the largest unit that fits, rounded down. What lies ahead counts as now. */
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

/** How long ago, in a few letters. */
export function formatRelativeTime(time: Moment, isFrench: boolean, nowMs = Date.now()): string {
  const { count, unit } = ageOf(time, nowMs)
  if (count === 0) return isFrench ? 'à l’instant' : 'just now'
  if (isFrench) return `il y a ${count}${UNITS.fr[unit]}`
  return unit === 'minute' ? `${count} min ago` : `${count}${UNITS.en[unit]} ago`
}

/** An age for the end of a line: 3m, 5h, 2d. French has none that reads as one. */
export function shortAge(time: Moment, language: Language, nowMs = Date.now()): string {
  if (language === 'fr') return formatRelativeTime(time, true, nowMs)
  const { count, unit } = ageOf(time, nowMs)
  return count + UNITS.en[unit]
}
