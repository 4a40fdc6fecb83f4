// Storing a whole collection takes longer than the screen may take to answer, so it waits for a moment. What was just
// entered is noted at once, in few words: should the browser crash in between, or its storage be full, it isn't lost.
import { isRecord } from '../../lib/record'
import { hasSameContent } from './signature'
import { mendCollection } from './storedCollection'
import type { PortfolioCollection } from './types'

interface WithId {
  id: string
}

const byId = <Item extends WithId>(items: readonly Item[] = []) =>
  new Map(items.map((item) => [item.id, item]))

/** `latest` as far as it differs from what is stored: the rest stands there by its ids. Prices don't count. */
export function changeSince(saved: PortfolioCollection, latest: PortfolioCollection): object {
  const stored = byId(saved.portfolios)
  const portfolios = latest.portfolios.map((portfolio) => {
    const before = stored.get(portfolio.id)
    if (before === portfolio) return portfolio.id
    const rows = byId(before?.holdings)
    const holdings = portfolio.holdings.map((row) => {
      const known = rows.get(row.id)
      return known && hasSameContent([known], [row]) ? row.id : row
    })
    return { ...portfolio, holdings }
  })
  return { ...latest, portfolios }
}

/** The stored collection with a change that was noted; without one that belongs to another collection. */
export function withChange(saved: PortfolioCollection, change: unknown): PortfolioCollection {
  if (!isRecord(change) || !Array.isArray(change.portfolios)) return saved
  const others = byId(saved.portfolios)
  const portfolios = change.portfolios.map((noted: unknown) => {
    const id = isRecord(noted) ? noted.id : noted
    const before = others.get(String(id))
    others.delete(String(id))
    if (!isRecord(noted) || !Array.isArray(noted.holdings)) return before
    const rows = byId(before?.holdings)
    return {
      ...noted,
      holdings: noted.holdings.map((row: unknown) => (typeof row === 'string' ? rows.get(row) : row)),
    }
  })
  const isItsOwn = portfolios.every((one) => one && !(one.holdings as unknown[]).includes(undefined))
  const changed = mendCollection({ ...change, portfolios: [...portfolios, ...others.values()] })
  return (isItsOwn && changed) || saved
}
