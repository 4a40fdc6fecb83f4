import { isWithin } from '../../lib/isWithin'
import { activePortfolio, changePortfolio, isLive } from './collection'
import type { Portfolio, PortfolioCollection } from './types'
import { withValues } from './withValues'

/** After an error that trying again won't mend, a portfolio stays out of the pushes for this long. */
export const SYNC_BLOCK_MS = 24 * 3_600_000

/** The first change counts: a later one doesn't move it. */
export const markPortfolioDirty = (collection: PortfolioCollection, id: string, nowMs: number) =>
  changePortfolio(collection, id, (portfolio) =>
    portfolio.dirtySince === undefined ? { ...portfolio, dirtySince: nowMs } : portfolio,
  )

export const markPortfolioSynced = (collection: PortfolioCollection, id: string, signature: string) =>
  changePortfolio(collection, id, (portfolio) =>
    withValues(portfolio, { lastSyncedSignature: signature, dirtySince: undefined }),
  )

export const isSyncBlocked = ({ syncBlockedUntil }: Portfolio, nowMs = Date.now()) =>
  // Further ahead than a block lasts, it comes from a clock that was wrong.
  typeof syncBlockedUntil === 'number' &&
  syncBlockedUntil > nowMs &&
  syncBlockedUntil <= nowMs + SYNC_BLOCK_MS

/** What to push, the portfolio on the screen first. */
export function dirtyPortfolioIds(collection: PortfolioCollection, nowMs = Date.now()): string[] {
  const ids = collection.portfolios
    .filter(
      (portfolio) =>
        isLive(portfolio) && portfolio.dirtySince !== undefined && !isSyncBlocked(portfolio, nowMs),
    )
    .map(({ id }) => id)
  const activeId = activePortfolio(collection).id
  return ids.includes(activeId) ? [activeId, ...ids.filter((id) => id !== activeId)] : ids
}

/** Lets one pull run at a time, and none within a while of the last one that got through. */
export interface SyncGate {
  tryEnter: () => boolean
  landed: () => void
  /** To be called on every path, also after a failure. */
  exit: () => void
}

export function createSyncGate(minIntervalMs: number, clock: () => number = Date.now): SyncGate {
  let lastLanding = 0
  let busy = false
  return {
    tryEnter() {
      if (busy || isWithin(minIntervalMs, lastLanding, clock())) return false
      busy = true
      return true
    },
    landed() {
      lastLanding = clock()
    },
    exit() {
      busy = false
    },
  }
}
