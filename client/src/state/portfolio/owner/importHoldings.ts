import { filterLiabilities, replaceLiabilities } from '../liabilities'
import type { Holding, Liability, PortfolioCollection } from '../types'
import { type Purchase, withPurchase } from './addHolding'
import { withHoldings } from './portfolioOwner'

export interface HoldingsImport {
  purchases: readonly Purchase[]
  /** Null from a file that can't tell of debts: those that are known stay. */
  liabilities: readonly Liability[] | null
  /** They take the place of everything that the portfolio holds and owes. */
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

export function withImport(
  collection: PortfolioCollection,
  portfolioId: string,
  { purchases, liabilities, replace }: HoldingsImport,
  nowMs: number,
): PortfolioCollection {
  const freed = replace && liabilities ? filterLiabilities(collection, portfolioId, () => false) : collection
  const indebted = replaceLiabilities(freed, portfolioId, liabilities ?? [])
  return withHoldings(indebted, portfolioId, (held) =>
    replace
      ? withTypedFees(withPurchases([], purchases, nowMs), held)
      : withPurchases(held, purchases, nowMs),
  )
}
