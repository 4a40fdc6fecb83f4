import { isLive } from '../collection'
import { withoutCloud } from '../detachFromCloud'
import { portfolioSignature } from '../signature'
import { readCloudHoldings } from '../storedHoldings'
import type { CloudPortfolioRow, Portfolio } from '../types'
import { withValues } from '../withValues'

/** Two portfolios that write to the same row in the account would overwrite each other. The first one keeps the row. */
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
 * A portfolio without a link can still have a row in the account: the answer to its first push was lost, or the
 * account's copies were erased and another device has sent its own since. If the two aren't linked, the person gets the
 * portfolio twice.
 */
export function linkToRows(
  portfolios: Portfolio[],
  rows: CloudPortfolioRow[],
  removedIds: ReadonlySet<unknown>,
): Portfolio[] {
  const rowIds = new Set(rows.map(({ id }) => id))
  // The first push of a portfolio uses its own id for the row.
  const linkToOwnRow = (portfolio: Portfolio) =>
    !portfolio.cloudId && rowIds.has(portfolio.id) ? { ...portfolio, cloudId: portfolio.id } : portfolio
  const linked = withOwnRows(portfolios.map(linkToOwnRow))
  const linkedIds = new Set(linked.map(({ cloudId }) => cloudId))
  const free = rows.filter(({ id }) => !linkedIds.has(id))
  const idsByContent = new Map(free.map((row) => [signatureOf(row), row.id]))
  return linked.map((portfolio) => {
    const { name, holdings, cloudId, lastSyncedSignature } = portfolio
    const hasRow = cloudId !== undefined && (rowIds.has(cloudId) || removedIds.has(cloudId))
    if (hasRow || !isLive(portfolio) || holdings.length === 0) return portfolio
    // It is the same portfolio even if it was changed here since the last sync. The name alone proves nothing: every
    // new device starts with "My Portfolio".
    const content = [portfolioSignature(name, holdings), lastSyncedSignature ?? ''].find((one) =>
      idsByContent.has(one),
    )
    if (content === undefined) return portfolio
    const newId = idsByContent.get(content)
    idsByContent.delete(content)
    return withValues(portfolio, { cloudId: newId, unsettled: undefined })
  })
}
