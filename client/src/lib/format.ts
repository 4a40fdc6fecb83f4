import { type Language, localeOf } from './language'

/** Shown for a figure or a date that is missing or can't be read. */
export const MISSING = '—'

/** The most decimals that `Intl.NumberFormat` accepts. */
const MAX_DECIMALS = 100

const numberFormatters = new Map<string, Intl.NumberFormat>()
const dateFormatters = new Map<string, Intl.DateTimeFormat>()

/** Building a formatter costs a hundred times what using one does, so each is built once. */
function numberFormatter(language: Language, decimals: number, currency?: string, narrow?: boolean) {
  const key = `${language}|${decimals}|${currency}|${narrow}`
  let formatter = numberFormatters.get(key)
  if (!formatter) {
    formatter = new Intl.NumberFormat(localeOf(language), {
      minimumFractionDigits: decimals,
      maximumFractionDigits: decimals,
      ...(currency && { style: 'currency', currency, currencyDisplay: narrow ? 'narrowSymbol' : 'symbol' }),
    })
    numberFormatters.set(key, formatter)
  }
  return formatter
}

/**
 * A number rounded as it is shown, so that its colour and sign match what people read: a loss of a tenth of a cent is
 * shown as 0, and isn't red. It goes by the exact value: 1.005 is stored as slightly less, and gives 1.00. The
 * platform's formatter alone would go by the text "1.005" and give 1.01.
 */
export const rounded = (value: number, decimals: number) =>
  // A tiny loss rounds to -0, which the platform would write with its sign.
  Number.isFinite(value) ? Number(value.toFixed(decimals)) || 0 : 0

interface CurrencyOptions {
  decimals?: number
  /** Leaves the sign out. */
  abs?: boolean
}

/** An amount of Canadian dollars. */
export function formatCurrency(
  amount: number,
  language: Language,
  { decimals = 0, abs }: CurrencyOptions = {},
) {
  const shown = rounded(amount, decimals)
  return numberFormatter(language, decimals, 'CAD', true).format(abs ? Math.abs(shown) : shown)
}

export const formatNumber = (value: number, language: Language, decimals = 0) =>
  numberFormatter(language, decimals).format(rounded(value, decimals))

/** "GBp" are pence. The platform ignores capitals, and would write them as pounds: a hundred times as much. */
export const isSmallUnit = (currencyCode: string) => /^[A-Z]{2}[a-z]$/.test(currencyCode)

/** Null for a code that the platform doesn't know. */
function formatKnownCurrency(
  amount: number,
  currencyCode: string,
  language: Language,
  decimals: number,
  narrow: boolean,
) {
  if (isSmallUnit(currencyCode)) return null
  try {
    return numberFormatter(language, decimals, currencyCode, narrow).format(rounded(amount, decimals))
  } catch {
    return null
  }
}

/** An amount in any currency; a code that the platform doesn't know follows the plain number. */
export function formatInCurrency(
  amount: number,
  currencyCode: string,
  language: Language,
  decimals = 2,
  { narrow = false }: { narrow?: boolean } = {},
) {
  return (
    formatKnownCurrency(amount, currencyCode, language, decimals, narrow) ??
    `${formatNumber(amount, language, decimals)} ${currencyCode}`
  )
}

/** The code, then the amount without the letters of its own symbol: "USD $2.50". */
export function formatCurrencyCode(amount: number, currencyCode: string, language: Language) {
  const text = formatKnownCurrency(amount, currencyCode, language, 2, true)
  const figure = text?.replace(/\p{Script=Latin}+\s?/gu, '').trim() ?? formatNumber(amount, language, 2)
  return `${currencyCode} ${figure}`
}

/** All digits: from 1e21 on the platform would write an exponent. */
const fixedPoint = (value: number, decimals: number) =>
  Math.abs(value) < 1e21
    ? rounded(value, decimals).toFixed(decimals)
    : formatNumber(value, 'en', decimals).replaceAll(',', '')

export function formatPercent(percent: number, language: Language, decimals = 2) {
  const digits = Number.isFinite(percent) ? fixedPoint(percent, decimals) : '0'
  return language === 'fr' ? `${digits.replace('.', ',')}\u00a0%` : `${digits}%`
}

/** Writes a "+" before gains and zero. */
export function formatSignedPercent(percent: number, language: Language) {
  const sign = Number.isFinite(percent) && rounded(percent, 2) >= 0 ? '+' : ''
  return sign + formatPercent(percent, language)
}

/** The percentage of a typed number, with the decimals that were typed. */
export function formatPercentText(text: string | null | undefined, language: Language) {
  const typed = (text ?? '').trim()
  const value = typed === '' ? Number.NaN : Number(typed.replace(',', '.'))
  if (!Number.isFinite(value)) return formatPercent(Number.NaN, language)
  const separator = Math.max(typed.indexOf('.'), typed.indexOf(','))
  const decimals = separator < 0 ? 0 : typed.length - separator - 1
  return formatPercent(value, language, Math.min(decimals, MAX_DECIMALS))
}

export type DateInput = Date | number | string | null | undefined

/** A day, a month or a year. */
const DATE_ONLY = /^\d{4}(-\d{2}){0,2}$/

interface DateOptions {
  /** An IANA zone such as "America/Toronto"; the device's own otherwise. */
  timeZone?: string
}

interface TimeOptions extends DateOptions {
  seconds?: boolean
}

const DATE_FIELDS = { year: 'numeric', month: '2-digit', day: '2-digit' } as const
const TIME_FIELDS = { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const

function newDateFormatter(language: Language, options: Intl.DateTimeFormatOptions) {
  try {
    return new Intl.DateTimeFormat(localeOf(language), options)
  } catch {
    // The platform doesn't know the time zone. Some devices report such a name as their own.
    return new Intl.DateTimeFormat(localeOf(language), { ...options, timeZone: undefined })
  }
}

function formatMoment(date: DateInput, language: Language, fields: Intl.DateTimeFormatOptions) {
  if (date == null) return MISSING
  // A text without a time is a calendar day, wherever the device is; the platform reads it as midnight in London.
  const day = typeof date === 'string' && DATE_ONLY.test(date)
  const moment = new Date(date)
  if (Number.isNaN(moment.getTime())) return MISSING
  const options = day ? { ...fields, timeZone: 'UTC' } : fields
  const key = language + JSON.stringify(options)
  let formatter = dateFormatters.get(key)
  if (!formatter) {
    formatter = newDateFormatter(language, options)
    dateFormatters.set(key, formatter)
  }
  return formatter.format(moment)
}

export const formatDate = (date: DateInput, language: Language, { timeZone }: DateOptions = {}) =>
  formatMoment(date, language, { ...DATE_FIELDS, timeZone })

/** "July 5, 2026", "5 juillet 2026". The first of a month is "1er" in French, which the platform doesn't know. */
export const formatLongDate = (date: DateInput, language: Language) =>
  formatMoment(date, language, { dateStyle: 'long' }).replace(/^1(?= )/, '1er')

/** "Mar 5, 2026" */
export const formatShortDate = (date: DateInput, language: Language) =>
  formatMoment(date, language, { year: 'numeric', month: 'short', day: 'numeric' })

/** "Friday", "vendredi" */
export const formatWeekday = (date: DateInput, language: Language) =>
  formatMoment(date, language, { weekday: 'long' })

export const formatTime = (date: DateInput, language: Language, { seconds, timeZone }: TimeOptions = {}) =>
  formatMoment(date, language, { ...TIME_FIELDS, ...(seconds && { second: '2-digit' }), timeZone })

export const formatTimestamp = (
  date: DateInput,
  language: Language,
  { seconds, timeZone }: TimeOptions = {},
) =>
  formatMoment(date, language, {
    ...DATE_FIELDS,
    ...TIME_FIELDS,
    ...(seconds && { second: '2-digit' }),
    timeZone,
  })

export type ChangeDirection = 'up' | 'down' | 'flat' | ''

/** The direction of a change as it is shown, with that many decimals. */
export function changeDirection(value: number | null | undefined, decimals = 2): ChangeDirection {
  if (value == null || !Number.isFinite(value)) return ''
  const shown = rounded(value, decimals)
  if (shown === 0) return 'flat'
  return shown > 0 ? 'up' : 'down'
}
