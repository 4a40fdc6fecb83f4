import { holdingCurrency } from '../../exchangeRates/rates'
import { isManuallyPriced } from '../holdingRules'
import type { Holding } from '../types'

const securityOf = (holding: Holding) => `${holding.tickerData?.ticker} ${holdingCurrency(holding)}`

/** NaN for a price that isn't the market's of that moment: it was typed, comes from a statement, or is a guest's. */
const pricedAtMs = (holding: Holding) =>
  isManuallyPriced(holding) || holding.tickerData?._isLastClose
    ? Number.NaN
    : Date.parse(holding.tickerData?.cachedAt ?? '')

/**
 * Each row with the latest price that any of the known ones has for its security. Another device's rows come with the
 * prices of the moment in which they were sent.
 */
export function withFreshestQuotes(rows: readonly Holding[], known: readonly Holding[]): Holding[] {
  const freshest = new Map<string, Holding>()
  for (const holding of known) {
    const other = freshest.get(securityOf(holding))
    const isFresher = other ? pricedAtMs(holding) > pricedAtMs(other) : pricedAtMs(holding) > 0
    if (isFresher) freshest.set(securityOf(holding), holding)
  }
  return rows.map((row) => {
    const other = freshest.get(securityOf(row))
    if (!other || !(pricedAtMs(other) > pricedAtMs(row))) return row
    const { tickerData } = other
    return { ...row, tickerData, totalValue: row.shares * tickerData.price }
  })
}
