import { activePortfolio } from '../collection'
import type { Holding } from '../types'
import type { PortfolioOwner } from './portfolioOwner'

interface Removed {
  holding: Holding
  portfolioId: string
  /** What stood before it, also of those that were removed before it and may come back. */
  earlierIds: Set<string>
}

/** Removes holdings of the active portfolio, and puts them back where they were: each on its own, in any order. */
export function createRemovedHoldings(owner: PortfolioOwner) {
  const removed = new Map<string, Removed>()
  return {
    removeHolding(id: string) {
      const { id: portfolioId, holdings } = activePortfolio(owner.collection.get())
      const place = holdings.findIndex((holding) => holding.id === id)
      const holding = holdings[place]
      if (!holding) return
      const earlierIds = new Set(holdings.slice(0, place).map((earlier) => earlier.id))
      for (const [otherId, other] of removed) {
        if (other.portfolioId === portfolioId && !other.earlierIds.has(id)) earlierIds.add(otherId)
      }
      removed.set(id, { holding, portfolioId, earlierIds })
      owner.changeHoldings((current) => current.filter((other) => other.id !== id), portfolioId)
    },
    restoreHolding(id: string) {
      const entry = removed.get(id)
      if (!entry) return
      removed.delete(id)
      const { holding, portfolioId, earlierIds } = entry
      owner.changeHoldings((current) => {
        if (current.some((other) => other.id === id)) return current
        const place = current.findLastIndex((other) => earlierIds.has(other.id)) + 1
        return current.toSpliced(place, 0, holding)
      }, portfolioId)
    },
  }
}
