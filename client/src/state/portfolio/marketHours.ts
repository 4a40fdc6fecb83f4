export const MARKET_TIME_ZONE = 'America/Toronto'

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

/** Weekdays in Toronto; there is no calendar of holidays. */
export function isMarketOpen(timeMs = Date.now()): boolean {
  const parts = new Map(clock.formatToParts(timeMs).map(({ type, value }) => [type, value]))
  const weekday = parts.get('weekday') ?? ''
  if (weekday.startsWith('Sat') || weekday.startsWith('Sun')) return false
  // Some platforms write midnight as 24.
  const minutes = (Number(parts.get('hour')) % 24) * 60 + Number(parts.get('minute'))
  return minutes >= OPENS_AT && minutes < CLOSES_AT
}
