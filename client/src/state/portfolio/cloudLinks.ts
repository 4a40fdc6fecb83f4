import { isLive } from './collection'
import { withoutCloud } from './detachFromCloud'
import { portfolioSignature } from './signature'
import { readCloudHoldings } from './storedHoldings'
import type { CloudPortfolioRow, Portfolio } from './types'

/** Two portfolios that write to one row would undo each other: the first keeps it. */
function withOwnRows(portfolios: Portfolio[]): Portfolio[] {
  const linkedIds = new Set<string>()
  return portfolios.map((portfolio) => {
    if (!portfolio.cloudId) return portfolio
    if (linkedIds.has(portfolio.cloudId)) return withoutCloud(portfolio)
    linkedIds.add(portfolio.cloudId)
    return portfolio
  })
}

const signatureOf = ({ name, holdings }: CloudPortfolioRow) =>
  portfolioSignature(name, readCloudHoldings(holdings).holdings)

/**
 * A portfolio without a link can have a row all the same: the answer to its first push was lost, or the cloud's
 * copies were erased and another device sent its own since. Unless the two find each other, the person has it twice.
 */
export function linkToRows(portfolios: Portfolio[], rows: CloudPortfolioRow[]): Portfolio[] {
  const rowIds = new Set(rows.map(({ id }) => id))
  // A first push goes out under the portfolio's own id.
  const linkToOwnRow = (portfolio: Portfolio) =>
    !portfolio.cloudId && rowIds.has(portfolio.id) ? { ...portfolio, cloudId: portfolio.id } : portfolio
  const linked = withOwnRows(portfolios.map(linkToOwnRow))
  const linkedIds = new Set(linked.map(({ cloudId }) => cloudId))
  const free = rows.filter(({ id }) => !linkedIds.has(id))
  const idsByContent = new Map(free.map((row) => [signatureOf(row), row.id]))
  return linked.map((portfolio) => {
    const { name, holdings } = portfolio
    if (portfolio.cloudId || !isLive(portfolio) || holdings.length === 0) return portfolio
    const content = portfolioSignature(name, holdings)
    const cloudId = idsByContent.get(content)
    idsByContent.delete(content)
    return cloudId === undefined ? portfolio : { ...portfolio, cloudId }
  })
}
