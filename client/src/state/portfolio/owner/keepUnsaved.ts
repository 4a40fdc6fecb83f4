import { mergeHoldings } from '../mergeHoldings'
import { parseSignatureBaseline, portfolioSignature } from '../signature'
import type { Portfolio, PortfolioCollection } from '../types'

const baselineOf = (portfolio: Portfolio | undefined) =>
  portfolio && parseSignatureBaseline(portfolioSignature(portfolio.name, portfolio.holdings))

/**
 * What another tab has stored, with what this page hasn't been able to store yet. `saved` is what the storage held
 * when this page last agreed with it: whatever is another object here has changed since.
 */
export function keepUnsaved(
  stored: PortfolioCollection,
  here: PortfolioCollection,
  saved: PortfolioCollection,
): PortfolioCollection {
  const before = new Map(saved.portfolios.map((portfolio) => [portfolio.id, portfolio]))
  const changed = new Map(
    here.portfolios.filter((one) => before.get(one.id) !== one).map((portfolio) => [portfolio.id, portfolio]),
  )
  const joined = stored.portfolios.map((theirs) => {
    const mine = changed.get(theirs.id)
    changed.delete(theirs.id)
    if (!mine) return theirs
    const { holdings } = mergeHoldings(mine.holdings, theirs.holdings, baselineOf(before.get(mine.id)), true)
    return { ...mine, holdings }
  })
  return { ...stored, portfolios: [...joined, ...changed.values()] }
}
