// Trading days in Toronto: all weekdays but 1 January, since other holidays aren't considered.
const DAY_MS = 86_400_000

/** Minutes since midnight. */
export const OPENING = 9 * 60 + 30
const CLOSING = 16 * 60
/** The last prices of a session arrive late. Until this time, it counts as open. */
const SETTLED = CLOSING + 35

const toronto = new Intl.DateTimeFormat('en-CA', {
  timeZone: 'America/Toronto',
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
})

/** A calendar day as days since 1970. */
export type Day = number

export const dayOf = (date: string): Day => Date.parse(`${date}T00:00:00Z`) / DAY_MS
export const dateOf = (day: Day) => new Date(day * DAY_MS).toISOString().slice(0, 10)

const isClosed = (day: Day) => (day + 4) % 7 === 0 || (day + 4) % 7 === 6 || dateOf(day).endsWith('-01-01')

export function tradingDayBefore(day: Day): Day {
  let earlier = day - 1
  while (isClosed(earlier)) earlier--
  return earlier
}

/** The first trading day of the year that a day belongs to. */
export function yearStart(day: Day): Day {
  let first = dayOf(`${dateOf(day).slice(0, 4)}-01-01`)
  while (isClosed(first)) first++
  return first
}

export interface Session {
  day: Day
  open: boolean
  /** The end of the prices, in minutes since midnight. */
  until: number
}

/** The trading session to which the prices of a moment belong. */
export function sessionAt(nowMs: number): Session {
  const parts = Object.fromEntries(toronto.formatToParts(nowMs).map(({ type, value }) => [type, value]))
  const today = dayOf(`${parts.year}-${parts.month}-${parts.day}`)
  const minutes = Number(parts.hour) * 60 + Number(parts.minute)
  if (isClosed(today) || minutes < OPENING) {
    return { day: tradingDayBefore(today), open: false, until: CLOSING }
  }
  return { day: today, open: minutes < SETTLED, until: Math.min(minutes, CLOSING) }
}
