import { isRecord } from '../../lib/record'
import { exchangeFactor, holdingCurrency } from '../exchangeRates/rates'
import type { RatesMap } from '../exchangeRates/types'
import type { Holding, StatementPrice, TickerData } from './types'

/** Further apart, the quote and the statement mean different securities. */
export const PRICE_MISMATCH_FACTOR = 10

export const timesApart = (price: number, other: number) => Math.max(price / other, other / price)

/** The price of the market isn't believed, or wasn't known yet. */
export const isPricedByStatement = ({ statementPrice }: Holding) =>
  statementPrice !== undefined && !statementPrice.isConfirmed

/** Whether a quote can be meant; null while there is no rate to compare them. */
export function isNearStatement(
  { statementPrice }: Holding,
  { price, currency = 'CAD' }: TickerData,
  rates: RatesMap,
): boolean | null {
  if (!statementPrice || statementPrice.isConfirmed) return true
  const factor = exchangeFactor(currency, statementPrice.currency, rates)
  return factor === null ? null : timesApart(price * factor, statementPrice.price) < PRICE_MISMATCH_FACTOR
}

/** An older version of Talvo on another device may have put in the price of the market. */
export function withPriceOfStatement(holding: Holding): Holding {
  const { statementPrice, tickerData, shares } = holding
  if (!statementPrice) return holding
  const { price, currency } = statementPrice
  if (tickerData.price === price && holdingCurrency(holding) === currency) return holding
  const { ticker, name, sector, country, dividendYield } = tickerData
  return {
    ...holding,
    tickerData: { ticker, name, sector, country, dividendYield, price, currency },
    totalValue: shares * price,
  }
}

/** From now on the price of the market may move as far as it likes. */
export const withConfirmedPrice = (holding: Holding): Holding =>
  holding.statementPrice && isPricedByStatement(holding)
    ? { ...holding, statementPrice: { ...holding.statementPrice, isConfirmed: true } }
    : holding

/** Two rows of one ticker whose prices can't be those of one security. */
export const areOtherSecurities = (a: Holding, b: Holding) =>
  (isPricedByStatement(a) || isPricedByStatement(b)) &&
  timesApart(a.tickerData.price, b.tickerData.price) >= PRICE_MISMATCH_FACTOR

export const isStatementPrice = (value: unknown): value is StatementPrice =>
  isRecord(value) &&
  Number.isFinite(value.price) &&
  Number(value.price) > 0 &&
  typeof value.currency === 'string'
