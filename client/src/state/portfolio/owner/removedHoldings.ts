import { activePortfolio } from '../collection'
import type { Holding } from '../types'
import type { PortfolioOwner } from './portfolioOwner'

interface Removed {
  holding: Holding
  portfolioId: string
  /** The ids of all holdings before it, also of removed ones that may come back. */
  earlierIds: Set<string>
}

/** Removes holdings of the active portfolio, and restores each of them to its place, in any order. */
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
