import type { QuoteWire } from '../../client/src/data/wire/market'
import { roundCents } from '../../client/src/lib/roundCents'
import { type Day, sessionAt, tradingDayBefore, yearStart } from './calendar'
import { openingPriceOn, priceOn, steadyFraction } from './prices'
import type { Security } from './securities'
import { LOOK_THROUGH } from './weightings'

const averageOf = (prices: number[]) =>
  roundCents(prices.reduce((sum, price) => sum + price, 0) / Math.max(prices.length, 1))

/** The figures that follow from the last year of closing prices. */
function yearFigures(security: Security, day: Day) {
  const prices: number[] = []
  for (let at = day; at >= day - 365; at = tradingDayBefore(at)) prices.push(priceOn(security, at))
  return {
    weekLow52: Math.min(...prices),
    weekHigh52: Math.max(...prices),
    sma50: averageOf(prices.slice(0, 50)),
    sma200: averageOf(prices.slice(0, 200)),
  }
}

/** Figures of a company, or the averages of what a fund holds. Bonds and cash have none. */
function businessFigures({ ticker, type, marketCapBillions, basePrice }: Security, price: number) {
  const { Bond = 0, Cash = 0 } = LOOK_THROUGH.get(ticker)?.assetClassWeightings ?? {}
  if (Bond + Cash === 1) return {}
  const between = (from: number, to: number, seed: number) =>
    roundCents(from + (to - from) * steadyFraction(ticker, seed))
  const pe = between(9, 34, 12)
  const priceToBook = between(1.1, 7, 14)
  return {
    pe,
    priceToBook,
    roe: roundCents((priceToBook / pe) * 100),
    beta: between(0.6, 1.4, 11),
    ...(type === 'ETF' || type === 'Mutual Fund'
      ? {}
      : {
          eps: roundCents(price / pe),
          debtToEquity: between(0.1, 1.9, 15),
          marketCap: Math.round((marketCapBillions * 1e9 * price) / basePrice),
        }),
  }
}

export function quoteAt(security: Security, nowMs: number): QuoteWire {
  const { day, open } = sessionAt(nowMs)
  const price = priceOn(security, day)
  const previousClose = priceOn(security, tradingDayBefore(day))
  return {
    ticker: security.ticker,
    name: security.name,
    price,
    currency: security.currency,
    exchange: security.exchange,
    instrumentType: security.type === 'ETF' || security.type === 'Mutual Fund' ? 'etf' : 'stock',
    sector: security.sector,
    country: security.country,
    dividendYield: security.dividendYield,
    dividendMonths: security.dividendMonths,
    previousClose,
    openingPrice: openingPriceOn(security, day),
    lastClose: open ? previousClose : price,
    venueOpen: open,
    cachedAt: new Date(nowMs).toISOString(),
    delayed: true,
    yearOpenPrice: priceOn(security, yearStart(day)),
    ...yearFigures(security, day),
    ...businessFigures(security, price),
    ...LOOK_THROUGH.get(security.ticker),
  }
}
