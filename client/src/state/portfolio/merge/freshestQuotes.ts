import { holdingCurrency } from '../../exchangeRates/rates'
import { isLive } from '../collection'
import { isManuallyPriced } from '../holdingRules'
import { isPricedByStatement } from '../statementPrice'
import type { Holding, PortfolioCollection } from '../types'

const securityOf = (holding: Holding) => `${holding.tickerData?.ticker} ${holdingCurrency(holding)}`

interface Options {
  /**
   * Whether all rows are of this device, and priced for the same person. A guest's last close, or the price of an
   * imported file, then counts by its age; it says nothing against the price of another device.
   */
  isOneDevice?: boolean
}

/**
 * Each row with the latest known price of its security. Rows from another device come with the prices of the time when
 * they were sent.
 */
export function withFreshestQuotes(
  rows: readonly Holding[],
  known: readonly Holding[],
  { isOneDevice = false }: Options = {},
): Holding[] {
  /**
   * When the price was fetched. NaN for one that neither replaces others nor is replaced: it was entered or comes from a
   * statement; between devices, also a last close and the price of an imported file.
   */
  const timeOf = (holding: Holding) => {
    const { cachedAt = '', _isLastClose } = holding.tickerData ?? {}
    if (isManuallyPriced(holding) || isPricedByStatement(holding)) return Number.NaN
    if (isOneDevice) return Date.parse(cachedAt) || 0
    return _isLastClose ? Number.NaN : Date.parse(cachedAt)
  }
  const freshest = new Map<string, Holding>()
  for (const holding of known) {
    const other = freshest.get(securityOf(holding))
    const isFresher = other ? timeOf(holding) > timeOf(other) : timeOf(holding) > 0
    if (isFresher) freshest.set(securityOf(holding), holding)
  }
  return rows.map((row) => {
    const other = freshest.get(securityOf(row))
    if (!other || !(timeOf(other) > timeOf(row))) return row
    const { tickerData } = other
    return { ...row, tickerData, totalValue: row.shares * tickerData.price }
  })
}

/** Only the portfolio on the screen gets new prices. Where several are shown together, the others take them over. */
export function withSharedQuotes(collection: PortfolioCollection): PortfolioCollection {
  const known = collection.portfolios.filter(isLive).flatMap(({ holdings }) => holdings)
  const portfolios = collection.portfolios.map((portfolio) => ({
    ...portfolio,
    holdings: withFreshestQuotes(portfolio.holdings, known, { isOneDevice: true }),
  }))
  return { ...collection, portfolios }
}
