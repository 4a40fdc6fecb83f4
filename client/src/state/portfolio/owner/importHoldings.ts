import { filterLiabilities, isSameDebt, liabilitiesOf, replaceLiabilities } from '../liabilities'
import { holdingSyncKey, holdingSyncValue } from '../signature'
import type { Holding, Liability, Portfolio, PortfolioCollection } from '../types'
import { type Purchase, withPurchase } from './addHolding'
import { withHoldings } from './portfolioOwner'

export interface HoldingsImport {
  purchases: readonly Purchase[]
  /** Null from a file that can't tell of debts: those that are known stay. */
  liabilities: readonly Liability[] | null
  /** They take the place of everything that the portfolio held and owed when the import began. */
  replace: boolean
}

function withPurchases(holdings: readonly Holding[], purchases: readonly Purchase[], nowMs: number) {
  const rows = new Map(holdings.map((holding) => [holding.id, holding]))
  // Only rows of one ticker can join, or want the same id: a long file would take minutes if each looked at all.
  const byTicker = new Map<string, readonly Holding[]>()
  for (const holding of holdings) {
    const { ticker } = holding.tickerData
    byTicker.set(ticker, [...(byTicker.get(ticker) ?? []), holding])
  }
  for (const purchase of purchases) {
    const { ticker } = purchase.quote
    const known = byTicker.get(ticker) ?? []
    const next = withPurchase(known, purchase, nowMs)
    const changed = next?.find((holding, index) => holding !== known[index])
    if (!next || !changed) continue
    byTicker.set(ticker, next)
    rows.set(changed.id, changed)
  }
  return [...rows.values()]
}

/** A fee that was typed for a fund is still right when the fund comes from a newer file. */
function withTypedFees(holdings: readonly Holding[], replaced: readonly Holding[]): readonly Holding[] {
  const fees = new Map(
    replaced.flatMap(({ tickerData, merOverride }) =>
      typeof merOverride === 'number' ? [[tickerData.ticker, merOverride] as const] : [],
    ),
  )
  return holdings.map((holding) => {
    const merOverride = fees.get(holding.tickerData.ticker)
    return merOverride === undefined ? holding : { ...holding, merOverride }
  })
}

const contentOf = (holding: Holding) => holdingSyncKey(holding) + holdingSyncValue(holding)

/** The shares that joined a row since, with what they cost where that can be told. */
function growthOf(held: Holding, before: Holding): Holding[] {
  // Between fractions a difference has crumbs in its last places.
  const shares = Number((held.shares - before.shares).toPrecision(12))
  if (!(shares > 0)) return []
  const { bookValue = Number.NaN, ...row } = held
  const paid = bookValue - (before.bookValue ?? Number.NaN)
  const totalValue = shares * held.tickerData.price
  return [{ ...row, shares, totalValue, ...(paid > 0 && { bookValue: paid }) }]
}

/** What came while a file was being priced: that takes minutes, in which a person may go on adding. */
function addedSince(before: readonly Holding[], held: readonly Holding[]): Holding[] {
  const byId = new Map(before.map((holding) => [holding.id, holding]))
  // A sync can give a row the id that another device knows it by.
  const heldIds = new Set(held.map(({ id }) => id))
  const renamed = new Set(before.filter(({ id }) => !heldIds.has(id)).map(contentOf))
  return held.flatMap((holding) => {
    const known = byId.get(holding.id)
    if (known) return growthOf(holding, known)
    return renamed.delete(contentOf(holding)) ? [] : [holding]
  })
}

/** On a new device the first portfolio makes room for those of the cloud, as long as it is empty. */
const withPortfolio = (collection: PortfolioCollection, target: Portfolio | undefined) =>
  !target || collection.portfolios.some(({ id }) => id === target.id)
    ? collection
    : { ...collection, portfolios: [...collection.portfolios, target] }

/** `before` is the collection as it was when the import began. */
export function withImport(
  collection: PortfolioCollection,
  portfolioId: string,
  { purchases, liabilities, replace }: HoldingsImport,
  before: PortfolioCollection,
  nowMs: number,
): PortfolioCollection {
  const replaced = before.portfolios.find(({ id }) => id === portfolioId)
  const formerDebts = replace && liabilities ? liabilitiesOf(replaced) : []
  const freed = filterLiabilities(
    withPortfolio(collection, replaced),
    portfolioId,
    (debt) => !formerDebts.some((former) => isSameDebt(former, debt)),
  )
  const indebted = replaceLiabilities(freed, portfolioId, liabilities ?? [])
  return withHoldings(indebted, portfolioId, (held) =>
    replace
      ? withTypedFees(withPurchases(addedSince(replaced?.holdings ?? [], held), purchases, nowMs), held)
      : withPurchases(held, purchases, nowMs),
  )
}
