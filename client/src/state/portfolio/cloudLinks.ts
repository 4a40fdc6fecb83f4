import { isLive } from './collection'
import { withoutCloud } from './detachFromCloud'
import type { CloudPortfolioRow } from './reconcile'
import { portfolioSignature } from './signature'
import { readCloudHoldings } from './storedHoldings'
import type { Portfolio } from './types'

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
export function linkToRows(given: Portfolio[], rows: CloudPortfolioRow[]): Portfolio[] {
  const portfolios = withOwnRows(given)
  const linkedIds = new Set(portfolios.map(({ cloudId }) => cloudId))
  const free = rows.filter(({ id }) => !linkedIds.has(id))
  if (free.length === 0) return portfolios
  const ownIds = new Set(portfolios.map(({ id }) => id))
  const sentHere = new Set(free.map(({ id }) => id).filter((id) => ownIds.has(id)))
  const sentElsewhere = new Map(
    free.filter(({ id }) => !sentHere.has(id)).map((row) => [signatureOf(row), row.id]),
  )
  return portfolios.map((portfolio) => {
    const { id, name, holdings } = portfolio
    if (portfolio.cloudId) return portfolio
    // A first push goes out under the portfolio's own id.
    if (sentHere.has(id)) return { ...portfolio, cloudId: id }
    if (!isLive(portfolio) || holdings.length === 0) return portfolio
    const signature = portfolioSignature(name, holdings)
    const cloudId = sentElsewhere.get(signature)
    sentElsewhere.delete(signature)
    return cloudId === undefined ? portfolio : { ...portfolio, cloudId }
  })
}
