import { holdingCurrency } from '../exchangeRates/rates'
import { isLive } from './collection'
import { accountOf } from './holdingRules'
import type { Holding, PortfolioCollection } from './types'

function add(sum: Holding, { shares, totalValue, bookValue, merOverride }: Holding) {
  sum.shares += shares
  sum.totalValue += totalValue
  if (bookValue !== undefined) sum.bookValue = (sum.bookValue ?? 0) + bookValue
  sum.merOverride ??= merOverride ?? null
}

/** All portfolios together, with one row for each ticker, account and currency. */
export function aggregateOverviewHoldings({ portfolios }: PortfolioCollection): Holding[] {
  const rows = new Map<string, Holding>()
  for (const holding of portfolios.filter(isLive).flatMap(({ holdings }) => holdings)) {
    const plainId = `grp::${holding.tickerData?.ticker ?? ''}::${accountOf(holding)}`
    const currency = holdingCurrency(holding)
    const first = rows.get(plainId)
    // The first currency of a position has the plain id. Rows in other currencies add theirs to it.
    const isPlain = !first || holdingCurrency(first) === currency
    const id = isPlain ? plainId : `${plainId}::${currency}`
    const sum = isPlain ? first : rows.get(id)
    if (sum) add(sum, holding)
    else rows.set(id, { ...holding, id })
  }
  return [...rows.values()]
}
