import { isLive } from '../collection'
import { withoutCloud } from '../detachFromCloud'
import { portfolioSignature } from '../signature'
import { readCloudHoldings } from '../storedHoldings'
import type { CloudPortfolioRow, Portfolio } from '../types'
import { withValues } from '../withValues'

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
export function linkToRows(
  portfolios: Portfolio[],
  rows: CloudPortfolioRow[],
  removedIds: ReadonlySet<unknown>,
): Portfolio[] {
  const rowIds = new Set(rows.map(({ id }) => id))
  // A first push goes out under the portfolio's own id.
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
    // What was changed here since the last agreement doesn't make it another one. A name alone tells nothing: every
    // new device begins with "My Portfolio".
    const content = [portfolioSignature(name, holdings), lastSyncedSignature ?? ''].find((one) =>
      idsByContent.has(one),
    )
    if (content === undefined) return portfolio
    const newId = idsByContent.get(content)
    idsByContent.delete(content)
    return withValues(portfolio, { cloudId: newId, unsettled: undefined })
  })
}
