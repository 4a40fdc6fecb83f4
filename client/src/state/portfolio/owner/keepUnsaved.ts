import { mergeHoldings } from '../merge/mergeHoldings'
import { hasSameContent, parseSignatureBaseline, portfolioSignature } from '../signature'
import type { Portfolio, PortfolioCollection } from '../types'

const baselineOf = (portfolio: Portfolio | undefined) =>
  portfolio && parseSignatureBaseline(portfolioSignature(portfolio.name, portfolio.holdings))

const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b)

/** Each field that only one tab has changed gets that change. When both tabs have changed it, this one's wins. */
function join(mine: Portfolio, theirs: Portfolio, before: Portfolio | undefined): Portfolio {
  const fields = new Set([...Object.keys(theirs), ...Object.keys(mine)] as (keyof Portfolio)[])
  const isMine = (field: keyof Portfolio) => !before || !isSame(mine[field], before[field])
  const entries = [...fields].map((field) => [field, (isMine(field) ? mine : theirs)[field]] as const)
  const joined = Object.fromEntries(
    entries.filter(([, value]) => value !== undefined),
  ) as unknown as Portfolio
  const { holdings } = mergeHoldings(mine.holdings, theirs.holdings, baselineOf(before), true)
  const isEditedHere = !before || !hasSameContent(mine.holdings, before.holdings)
  // The other tab may have sent its own version to the account, but not what was entered here since.
  const dirtySince = isEditedHere ? (mine.dirtySince ?? theirs.dirtySince) : joined.dirtySince
  return { ...joined, holdings, ...(dirtySince !== undefined && { dirtySince }) }
}

/**
 * What another tab has stored, together with what this page has changed meanwhile. `saved` is the last state that both
 * had.
 */
export function keepUnsaved(
  stored: PortfolioCollection,
  here: PortfolioCollection,
  saved: PortfolioCollection,
): PortfolioCollection {
  const before = new Map(saved.portfolios.map((portfolio) => [portfolio.id, portfolio]))
  const changed = new Map(
    here.portfolios.filter((one) => !isSame(before.get(one.id), one)).map((one) => [one.id, one]),
  )
  const joined = stored.portfolios.map((theirs) => {
    const mine = changed.get(theirs.id)
    changed.delete(theirs.id)
    return mine ? join(mine, theirs, before.get(mine.id)) : theirs
  })
  return { ...stored, portfolios: [...joined, ...changed.values()] }
}
