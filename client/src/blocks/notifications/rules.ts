import { type Language, localeOf } from '../../lib/language'
import type { AppNotification } from '../../state/notifications/notifications'

/** Longer notices are shortened until they are opened. */
export const LONG_NOTIFICATION_CHARS = 140
/** Notices up to this age show how old they are, older ones show a date. */
export const RELATIVE_TIME_MAX_DAYS = 7

export const NOTIFICATION_PANEL_EXIT_MS = 150
export const NOTIFICATION_REMOVE_MS = 200
export const NOTIFICATION_STAGGER_MAX = 8
export const NOTIFICATION_SWIPE_THRESHOLD_PX = 72
export const NOTIFICATION_ROW_TRANSITION_MS = 160
export const NOTIFICATION_TOAST_MS = 8_000
export const NOTIFICATION_TOAST_EXIT_MS = 250

/** The number beside the bell. */
export const unreadCount = (unread: number) => (unread > 99 ? '99+' : String(unread))

export const notificationText = (notice: AppNotification, language: Language) =>
  language === 'fr'
    ? { title: notice.title_fr, body: notice.body_fr }
    : { title: notice.title_en, body: notice.body_en }

/** Whether an operator has changed the notice since it was sent. */
export const isNotificationCorrected = (created?: string, updated?: string) =>
  Boolean(created && updated) && Date.parse(updated as string) > Date.parse(created as string)

export const isLongNotification = (text?: string) => (text?.length ?? 0) > LONG_NOTIFICATION_CHARS

const formats = (options: Intl.DateTimeFormatOptions) => ({
  en: new Intl.DateTimeFormat(localeOf('en'), options),
  fr: new Intl.DateTimeFormat(localeOf('fr'), options),
})
const FULL_DATE = formats({
  day: 'numeric',
  month: 'long',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
})
const DAY = formats({ day: 'numeric', month: 'short' })
const DAY_AND_YEAR = formats({ day: 'numeric', month: 'short', year: 'numeric' })

export const formatNotificationDate = (time: string, isFrench: boolean) => {
  const date = new Date(time)
  return Number.isNaN(date.getTime()) ? '' : FULL_DATE[isFrench ? 'fr' : 'en'].format(date)
}

const MINUTE_MS = 60_000
const HOUR_MS = 60 * MINUTE_MS
const DAY_MS = 24 * HOUR_MS

/** "5 min", "1 h" or "6d"; a date for older notices. */
export function relativeTimeShort(time: string, isFrench: boolean, now = Date.now()): string {
  const date = new Date(time)
  const ageMs = now - date.getTime()
  if (Number.isNaN(ageMs)) return ''
  if (ageMs < MINUTE_MS) return isFrench ? 'maintenant' : 'now'
  if (ageMs < HOUR_MS) return `${Math.floor(ageMs / MINUTE_MS)} min`
  if (ageMs < DAY_MS) return `${Math.floor(ageMs / HOUR_MS)} h`
  if (ageMs < RELATIVE_TIME_MAX_DAYS * DAY_MS) return `${Math.floor(ageMs / DAY_MS)}${isFrench ? ' j' : 'd'}`
  const isThisYear = date.getFullYear() === new Date(now).getFullYear()
  return (isThisYear ? DAY : DAY_AND_YEAR)[isFrench ? 'fr' : 'en'].format(date)
}
