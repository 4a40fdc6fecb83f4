import { holdingCurrency } from '../exchangeRates/rates'
import { accountsMeant } from './accountName'
import { isLive } from './collection'
import { isCostKnown } from './cost'
import { accountOf } from './holdingRules'
import { liabilitiesOf } from './liabilities'
import type { Holding, PortfolioCollection } from './types'

function add(sum: Holding, holding: Holding) {
  const { shares, totalValue, merOverride } = holding
  // Without the cost of one part, its whole value would look like a gain.
  sum.bookValue = isCostKnown(sum) && isCostKnown(holding) ? sum.bookValue + holding.bookValue : undefined
  sum.shares += shares
  sum.totalValue += totalValue
  sum.merOverride ??= merOverride ?? null
  sum.parts?.push(holding)
}

/**
 * The portfolios as the overview shows them: an account that is named "TFSA" in one and "CELI" in another has the first
 * of these names in both.
 */
export function withCommonAccounts(collection: PortfolioCollection): PortfolioCollection {
  const known = new Set<string>()
  const portfolios = collection.portfolios.filter(isLive).map((portfolio) => {
    const meant = accountsMeant(portfolio.holdings.map(accountOf), known)
    const holdings = portfolio.holdings.map((holding) => ({
      ...holding,
      accountName: meant(accountOf(holding)),
    }))
    const liabilities = liabilitiesOf(portfolio).map((debt) => ({
      ...debt,
      accountName: meant(debt.accountName),
    }))
    for (const { accountName } of holdings) known.add(accountName)
    return { ...portfolio, holdings, liabilities }
  })
  return { ...collection, portfolios }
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
    else rows.set(id, { ...holding, id, parts: [holding] })
  }
  return [...rows.values()]
}
