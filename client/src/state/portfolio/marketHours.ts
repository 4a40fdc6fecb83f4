export const MARKET_TIME_ZONE = 'America/Toronto'

const MINUTE_MS = 60_000
const DAY_MINUTES = 24 * 60

/** Minutes after midnight. */
const OPENS_AT = 9 * 60 + 30
const CLOSES_AT = 16 * 60 + 35

const clock = new Intl.DateTimeFormat('en-CA', {
  timeZone: MARKET_TIME_ZONE,
  weekday: 'short',
  hour: '2-digit',
  minute: '2-digit',
  hour12: false,
})

const WEEK = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat']

function torontoTime(timeMs: number) {
  const parts = new Map(clock.formatToParts(timeMs).map(({ type, value }) => [type, value]))
  return {
    /** 0 is Sunday. */
    weekday: WEEK.findIndex((day) => parts.get('weekday')?.startsWith(day)),
    // Some platforms write midnight as 24 o'clock.
    minutes: (Number(parts.get('hour')) % 24) * 60 + Number(parts.get('minute')),
  }
}

const isWeekend = (weekday: number) => weekday === 0 || weekday === 6

/** Open on weekdays, in Toronto time. Holidays aren't considered. */
export function isMarketOpen(timeMs = Date.now()): boolean {
  const { weekday, minutes } = torontoTime(timeMs)
  return !isWeekend(weekday) && minutes >= OPENS_AT && minutes < CLOSES_AT
}

/** When the latest session began, and when it ends or has ended. A price from before it says nothing about "today". */
export function latestSession(timeMs = Date.now()) {
  const { weekday, minutes } = torontoTime(timeMs)
  let daysAgo = minutes < OPENS_AT ? 1 : 0
  while (isWeekend((weekday - daysAgo + 7) % 7)) daysAgo++
  const thisMinuteMs = Math.floor(timeMs / MINUTE_MS) * MINUTE_MS
  const openedMs = thisMinuteMs - (minutes - OPENS_AT + daysAgo * DAY_MINUTES) * MINUTE_MS
  return { openedMs, closesMs: openedMs + (CLOSES_AT - OPENS_AT) * MINUTE_MS }
}

/** The year of the latest session. There is none on 1 January, so the year before lasts until the first one after it. */
export function sessionYear(timeMs: number): number {
  const year = new Date(timeMs).getUTCFullYear()
  // In January, Toronto is five hours behind UTC.
  const openingMs = (date: number) => Date.UTC(year, 0, date, 5, OPENS_AT)
  let first = 2
  while (isWeekend(new Date(openingMs(first)).getUTCDay())) first++
  return timeMs < openingMs(first) ? year - 1 : year
}
