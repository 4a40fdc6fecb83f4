import { holdingCurrency } from '../../exchangeRates/rates'
import { isManuallyPriced } from '../holdingRules'
import type { Holding } from '../types'

const securityOf = (holding: Holding) => `${holding.tickerData?.ticker} ${holdingCurrency(holding)}`

/**
 * When the market's price was fetched. NaN for a price that was entered, comes from a statement, or is the last close.
 */
const pricedAtMs = (holding: Holding) =>
  isManuallyPriced(holding) || holding.tickerData?._isLastClose
    ? Number.NaN
    : Date.parse(holding.tickerData?.cachedAt ?? '')

/**
 * Each row with the latest known price of its security. Rows from another device come with the prices of the time when
 * they were sent.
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
