import { formatDate, MISSING } from '../../../lib/format'
import { type Language, localeOf } from '../../../lib/language'

const AGO = {
  en: {
    minutes: (n: number) => `${n}m ago`,
    hours: (n: number) => `${n}h ago`,
    days: (n: number) => `${n}d ago`,
  },
  fr: {
    minutes: (n: number) => `il y a ${n} min`,
    hours: (n: number) => `il y a ${n} h`,
    days: (n: number) => `il y a ${n} j`,
  },
}
const JUST_NOW = { en: 'just now', fr: 'à l’instant' }

const timeOf = (time: string | null) => (time ? Date.parse(time) : Number.NaN)

/** "3 days ago" for a month, after that the date. */
export function formatAgoShort(time: string | null, language: Language, nowMs = Date.now()): string {
  const at = timeOf(time)
  if (Number.isNaN(at)) return MISSING
  const minutes = Math.floor((nowMs - at) / 60_000)
  const hours = Math.floor(minutes / 60)
  const days = Math.floor(hours / 24)
  if (minutes < 1) return JUST_NOW[language]
  if (minutes < 60) return AGO[language].minutes(minutes)
  if (hours < 24) return AGO[language].hours(hours)
  return days < 30 ? AGO[language].days(days) : formatDate(time, language)
}

/** The exact time, for a tooltip. */
export function formatDateTime(time: string | null, language: Language): string {
  const at = timeOf(time)
  if (Number.isNaN(at)) return ''
  return new Date(at).toLocaleString(localeOf(language), { dateStyle: 'medium', timeStyle: 'short' })
}

/** The age of a run that should happen every day. */
export function dailyRunAge(hoursAgo: number | null, language: Language): string {
  const hours = hoursAgo ?? 0
  return hoursAgo !== null && hours < 1
    ? AGO[language].minutes(Math.round(hours * 60))
    : AGO[language].hours(Math.round(hours))
}

/** The age of a run that should happen every week. */
export const weeklyRunAge = (hoursAgo: number | null, language: Language) =>
  hoursAgo === null ? MISSING : AGO[language].days(Math.round(hoursAgo / 24))
