import { holdingCurrency } from '../../state/exchangeRates/rates'
import { accountOf, isCashHolding } from '../../state/portfolio/holdingRules'
import type { Holding } from '../../state/portfolio/types'

// Sums in the holdings' own currencies, in order of first appearance.

function sumBy(holdings: readonly Holding[], keyOf: (holding: Holding) => string): Map<string, number> {
  const sums = new Map<string, number>()
  for (const holding of holdings) {
    const key = keyOf(holding)
    sums.set(key, (sums.get(key) ?? 0) + holding.totalValue)
  }
  return sums
}

export const valueByCurrency = (holdings: readonly Holding[]) => sumBy(holdings, holdingCurrency)
export const cashByCurrency = (holdings: readonly Holding[]) =>
  valueByCurrency(holdings.filter(isCashHolding))

export interface Overlap {
  ticker: string
  total: number
  accounts: Map<string, number>
}

/** Tickers that are held in more than one account. An account can have two rows of a ticker. */
export function overlapOf(holdings: readonly Holding[]): Overlap[] {
  const byTicker = new Map<string, Holding[]>()
  for (const holding of holdings) {
    const { ticker } = holding.tickerData
    byTicker.set(ticker, [...(byTicker.get(ticker) ?? []), holding])
  }
  return [...byTicker]
    .map(([ticker, rows]) => ({
      ticker,
      total: rows.reduce((sum, { totalValue }) => sum + totalValue, 0),
      accounts: sumBy(rows, accountOf),
    }))
    .filter(({ accounts }) => accounts.size > 1)
}
