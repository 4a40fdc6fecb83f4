import { Check, Info, type LucideIcon, Megaphone, TriangleAlert } from 'lucide-react'
import { type Language, localeOf } from '../../lib/language'
import type { AppNotification } from '../../state/notifications/notifications'

/** A longer body is folded. */
export const LONG_NOTIFICATION_CHARS = 140
/** Younger ones show their age, older ones a date. */
export const RELATIVE_TIME_MAX_DAYS = 7

export const NOTIFICATION_PANEL_WIDTH = 340
/** Share of the window's height. */
export const NOTIFICATION_PANEL_HEIGHT_RATIO = 0.65
export const NOTIFICATION_PANEL_MIN_HEIGHT = 160
export const NOTIFICATION_PANEL_MARGIN = 12
/** A bell nearer to the left edge than this opens its panel to the right. */
export const NOTIFICATION_PANEL_SIDE_LIMIT = 200
/** Up to this width the panel is a sheet from below. */
export const NOTIFICATION_SHEET_MAX_WIDTH = 560
export const NOTIFICATION_PANEL_EXIT_MS = 150
export const NOTIFICATION_REMOVE_MS = 200
export const NOTIFICATION_STAGGER_MAX = 8
export const NOTIFICATION_SWIPE_THRESHOLD_PX = 72
export const NOTIFICATION_ROW_TRANSITION_MS = 160

const NOTIFICATION_TYPE_ICONS: Record<AppNotification['type'], LucideIcon> = {
  info: Info,
  success: Check,
  warning: TriangleAlert,
  promo: Megaphone,
}

export const notificationIcon = (type: string) =>
  Object.hasOwn(NOTIFICATION_TYPE_ICONS, type)
    ? NOTIFICATION_TYPE_ICONS[type as AppNotification['type']]
    : Info

/** An operator has changed the notice since it was sent. */
export const isNotificationCorrected = (created?: string, updated?: string) =>
  Boolean(created && updated) && Date.parse(updated as string) > Date.parse(created as string)

export const isLongNotification = (text?: string) => (text?.length ?? 0) > LONG_NOTIFICATION_CHARS

const dateFormat = (language: Language) =>
  new Intl.DateTimeFormat(localeOf(language), {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  })
const DATE_FORMATS = { en: dateFormat('en'), fr: dateFormat('fr') }

export const formatNotificationDate = (time: string, isFrench: boolean) => {
  const date = new Date(time)
  return Number.isNaN(date.getTime()) ? '' : DATE_FORMATS[isFrench ? 'fr' : 'en'].format(date)
}
