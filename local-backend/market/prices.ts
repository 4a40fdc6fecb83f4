import type { HistoryRange, HistoryWire, QuoteWire } from '../../client/src/data/wire/market'
import { type Day, dateOf, dayOf, sessionAt, tradingDayBefore } from './calendar'
import type { Security } from './securities'
import { LOOK_THROUGH } from './weightings'

/** A steady fraction from 0 to 1 for a text and a number. */
function steadyFraction(text: string, n: number) {
  let hash = 2_166_136_261 ^ n
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 16_777_619)
  hash = Math.imul(hash ^ (hash >>> 15), 2_246_822_507)
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32
}

const toCents = (price: number) => Math.round(price * 100) / 100

const ANCHOR_DAY = dayOf('2026-01-01')

/**
 * The sample price of a day, the same for everybody: a slow climb, waves of a year, a season and some weeks,
 * and a little noise from one day to the next.
 */
export function priceOn({ ticker, basePrice }: Security, day: Day) {
  const years = (day - ANCHOR_DAY) / 365.25
  const wave = (periodDays: number, seed: number) =>
    Math.sin((day / periodDays + steadyFraction(ticker, seed)) * 2 * Math.PI)
  const drift = 0.02 + 0.07 * steadyFraction(ticker, 1)
  const noise = steadyFraction(ticker, day) - 0.5
  const logarithm =
    drift * years + 0.07 * wave(400, 2) + 0.035 * wave(83, 3) + 0.012 * wave(17, 4) + 0.012 * noise
  return toCents(basePrice * Math.exp(logarithm))
}

const yearStart = (day: Day) => dayOf(`${dateOf(day).slice(0, 4)}-01-01`)

export function quoteAt(security: Security, nowMs: number): QuoteWire {
  const { day, open } = sessionAt(nowMs)
  const price = priceOn(security, day)
  const previousClose = priceOn(security, tradingDayBefore(day))
  const lastYear = Array.from({ length: 53 }, (_, week) => priceOn(security, day - week * 7))
  const isFund = security.type !== 'Stock'
  const figure = (seed: number, from: number, to: number) =>
    toCents(from + (to - from) * steadyFraction(security.ticker, seed))
  return {
    ticker: security.ticker,
    name: security.name,
    price,
    currency: security.currency,
    exchange: security.exchange,
    sector: security.sector,
    country: security.country,
    dividendYield: security.dividendYield,
    dividendMonths: security.dividendMonths,
    previousClose,
    openingPrice: toCents((price + previousClose) / 2),
    lastClose: open ? previousClose : price,
    venueOpen: open,
    cachedAt: new Date(nowMs).toISOString(),
    delayed: true,
    yearOpenPrice: priceOn(security, yearStart(day)),
    weekLow52: Math.min(...lastYear),
    weekHigh52: Math.max(...lastYear),
    beta: figure(11, 0.6, 1.4),
    ...(!isFund && { pe: figure(12, 9, 34), marketCap: Math.round(figure(13, 15, 900)) * 1e9 }),
    ...LOOK_THROUGH.get(security.ticker),
  }
}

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

/** One session in half-hour steps, from its open to the price that the quote shows. */
function sessionPrices(security: Security, nowMs: number) {
  const { day } = sessionAt(nowMs)
  const { openingPrice = 0, price } = quoteAt(security, nowMs)
  const steps = 13
  return Array.from({ length: steps + 1 }, (_, i) => {
    const wobble = i === steps ? 0 : (steadyFraction(security.ticker, day * 100 + i) - 0.5) * 0.004
    const minutes = 570 + i * 30
    const time = `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`
    return {
      date: `${dateOf(day)}T${time}:00`,
      price: toCents((openingPrice + ((price - openingPrice) * i) / steps) * (1 + wobble)),
    }
  })
}

export function historyAt(security: Security, range: HistoryRange, nowMs: number): HistoryWire {
  const { day } = sessionAt(nowMs)
  const first = range === 'ytd' ? yearStart(day) : range === '1d' ? day : day - DAYS_BACK[range]
  const step = range === '5y' || range === 'max' ? 5 : 1
  const points: { date: string; price: number }[] = []
  if (range === '1d') points.push(...sessionPrices(security, nowMs))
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
    pctChange: ((last - start) / start) * 100,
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
  toCents(17 + 4 * Math.sin((day / 47) * 2 * Math.PI) + 2 * steadyFraction('VIX', day))
