import { holdingCurrency } from '../exchangeRates/rates'
import { isLive } from './collection'
import { accountOf } from './holdingRules'
import type { Holding, PortfolioCollection } from './types'

const add = (sum: Holding, holding: Holding): Holding => ({
  ...sum,
  shares: sum.shares + holding.shares,
  totalValue: sum.totalValue + holding.totalValue,
  ...((sum.bookValue !== undefined || holding.bookValue !== undefined) && {
    bookValue: (sum.bookValue ?? 0) + (holding.bookValue ?? 0),
  }),
  merOverride: sum.merOverride ?? holding.merOverride ?? null,
})

/** All live portfolios as one: a row for each ticker, account and currency. */
export function aggregateOverviewHoldings({ portfolios }: PortfolioCollection): Holding[] {
  const rows = new Map<string, Holding>()
  /** The currency that a row's plain id stands for; others name theirs in the id. */
  const firstCurrencies = new Map<string, string>()
  for (const holding of portfolios.filter(isLive).flatMap(({ holdings }) => holdings)) {
    const plainId = `grp::${holding.tickerData?.ticker ?? ''}::${accountOf(holding)}`
    const currency = holdingCurrency(holding)
    if (!firstCurrencies.has(plainId)) firstCurrencies.set(plainId, currency)
    const id = firstCurrencies.get(plainId) === currency ? plainId : `${plainId}::${currency}`
    const sum = rows.get(id)
    rows.set(id, sum ? add(sum, holding) : { ...holding, id })
  }
  return [...rows.values()]
}
