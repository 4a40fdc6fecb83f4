// Storing a whole collection can take so long that the screen responds late, so it is done a moment later. The latest
// change alone is stored at once, in a short form. It isn't lost if the browser crashes meanwhile, or if its storage is
// full.
import { isRecord } from '../../lib/record'
import { hasSameContent } from './signature'
import { mendCollection } from './storedCollection'
import type { PortfolioCollection } from './types'

interface WithId {
  id: string
}

const byId = <Item extends WithId>(items: readonly Item[] = []) =>
  new Map(items.map((item) => [item.id, item]))

/**
 * The parts of `latest` that differ from what is stored; unchanged parts are named only by their ids. Prices don't
 * count.
 */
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

/** The stored collection with the change applied. A change that belongs to another collection is ignored. */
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
