import type { HistoryRange, HistoryWire } from '../../client/src/data/wire/market'
import { roundCents } from '../../client/src/lib/roundCents'
import {
  type Day,
  dateOf,
  dayOf,
  OPENING,
  type Session,
  sessionAt,
  tradingDayBefore,
  yearStart,
} from './calendar'
import type { Security } from './securities'

/** A steady fraction from 0 to 1 for a text and a number. */
export function steadyFraction(text: string, n: number) {
  let hash = 2_166_136_261 ^ n
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 16_777_619)
  hash = Math.imul(hash ^ (hash >>> 15), 2_246_822_507)
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32
}

const ANCHOR_DAY = dayOf('2026-01-01')

/**
 * The sample price of a day, the same for everybody: a slow climb, waves of a year, a season and some weeks, and small
 * random changes from day to day.
 */
export function priceOn({ ticker, basePrice }: Security, day: Day) {
  const years = (day - ANCHOR_DAY) / 365.25
  const wave = (periodDays: number, seed: number) =>
    Math.sin((day / periodDays + steadyFraction(ticker, seed)) * 2 * Math.PI)
  const drift = 0.02 + 0.07 * steadyFraction(ticker, 1)
  const noise = steadyFraction(ticker, day) - 0.5
  const logarithm =
    drift * years + 0.07 * wave(400, 2) + 0.035 * wave(83, 3) + 0.012 * wave(17, 4) + 0.012 * noise
  return roundCents(basePrice * Math.exp(logarithm))
}

/** Between the close before it and its own price. */
export const openingPriceOn = (security: Security, day: Day) =>
  roundCents((priceOn(security, day) + priceOn(security, tradingDayBefore(day))) / 2)

const STEP_MINUTES = 30

const DAYS_BACK: Record<Exclude<HistoryRange, '1d' | 'ytd'>, number> = {
  '1w': 7,
  '1mo': 30,
  '3mo': 91,
  '6mo': 182,
  '1y': 365,
  '5y': 1826,
  max: 3652,
}

export const HISTORY_RANGES = new Set<string>(['1d', 'ytd', ...Object.keys(DAYS_BACK)])

/** One session in half-hour steps, from its open to the price that the quote shows at that moment. */
function sessionPrices(security: Security, { day, until }: Session) {
  const from = openingPriceOn(security, day)
  const to = priceOn(security, day)
  const stepCount = Math.ceil((until - OPENING) / STEP_MINUTES)
  return Array.from({ length: stepCount + 1 }, (_, i) => {
    const minutes = Math.min(OPENING + i * STEP_MINUTES, until)
    const time = [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0'))
    const wobble = i === 0 ? 0 : (steadyFraction(security.ticker, day * 100 + i) - 0.5) * 0.004
    const isLast = i === stepCount
    return {
      date: `${dateOf(day)}T${time.join(':')}:00`,
      price: isLast ? to : roundCents((from + ((to - from) * i) / stepCount) * (1 + wobble)),
    }
  })
}

export function historyAt(security: Security, range: HistoryRange, nowMs: number): HistoryWire {
  const session = sessionAt(nowMs)
  const { day } = session
  const first = range === 'ytd' ? yearStart(day) : range === '1d' ? day : day - DAYS_BACK[range]
  const step = range === '5y' || range === 'max' ? 5 : 1
  const points: { date: string; price: number }[] = []
  if (range === '1d') points.push(...sessionPrices(security, session))
  else {
    for (let at = day, count = 0; at >= first; at = tradingDayBefore(at), count++) {
      if (count % step === 0) points.unshift({ date: dateOf(at), price: priceOn(security, at) })
    }
  }
  const previousClose = priceOn(security, tradingDayBefore(day))
  const start = range === '1d' ? previousClose : (points[0]?.price ?? previousClose)
  const last = points.at(-1)?.price ?? start
  return {
    dates: points.map(({ date }) => date),
    prices: points.map(({ price }) => price),
    pctChange: roundCents(((last - start) / start) * 100),
    previousClose,
    currency: security.currency,
  }
}

const CURRENCY_BASES: Record<string, number> = {
  USD: 1.38,
  EUR: 1.6,
  GBP: 1.83,
  CHF: 1.72,
  JPY: 0.0092,
  AUD: 0.91,
  NZD: 0.8,
  HKD: 0.177,
  SEK: 0.146,
  NOK: 0.137,
  DKK: 0.214,
  MXN: 0.075,
  INR: 0.0157,
  CNY: 0.194,
}

/** Canadian dollars for one unit of each currency, within two percent of its base. */
export function ratesOn(day: Day): Record<string, number> {
  const wave = (code: string) => Math.sin((day / 61 + steadyFraction(code, 5)) * 2 * Math.PI)
  return {
    CAD: 1,
    ...Object.fromEntries(
      Object.entries(CURRENCY_BASES).map(([code, base]) => [
        code,
        Number((base * (1 + 0.02 * wave(code))).toPrecision(6)),
      ]),
    ),
  }
}

/** The sample of the volatility index. */
export const volatilityOn = (day: Day) =>
  roundCents(17 + 4 * Math.sin((day / 47) * 2 * Math.PI) + 2 * steadyFraction('VIX', day))
