import { createContext, useContext } from 'react'
import type { HoldingsImport } from './owner/importHoldings'
import type { PriceViewer } from './priceForViewer'
import type { CloudDeleteResult } from './detachFromCloud'
import type { SyncState } from './sync/cloudSync'
import type { Holding, Liability, PortfolioSummary, TickerData } from './types'

/** The row that was added last, for its highlight. */
export interface LastAdded {
  ticker: string
  accountName: string
  currency: string
  atMs: number
}

/** What screens read and ask of the portfolios. "Active" is the portfolio on the screen. */
export interface PortfolioContextValue extends SyncState {
  holdings: Holding[]
  /**
   * The amount counts shares, or else money in the holding's currency. False when the purchase has no value that
   * could be kept. It goes to the active portfolio, or to the one that was active when a slow purchase began.
   */
  addHolding: (
    quote: TickerData,
    amount: number,
    inShares: boolean,
    accountName?: string,
    bookValue?: number,
    options?: { portfolioId?: string },
  ) => boolean
  addCashHolding: (amount: number, accountName?: string, currency?: string) => void
  /** What is undefined stays as it is. */
  updateHolding: (id: string, shares?: number, bookValue?: number, price?: number) => void
  setMerOverride: (id: string, percent: number | null) => void
  removeHolding: (id: string) => void
  /** Back to its place, with everything it had; nothing when it is there already. */
  restoreHolding: (id: string) => void
  removeAccount: (accountName: string) => void
  /** Call it before a file is priced. What it returns adds all that the file brought, in one change. */
  beginImport: (portfolioId: string) => (imported: HoldingsImport) => void
  priceViewer: PriceViewer
  lastAdded: LastAdded | null

  /** Both answer the ids of the holdings that changed. */
  refreshAll: () => Promise<string[]>
  refreshAccount: (accountName: string) => Promise<string[]>
  lastRefreshed: Date | null
  isRefreshing: boolean
  lastAttemptFailed: boolean | null
  lastDeferredCount: number

  portfolios: PortfolioSummary[]
  activePortfolioId: string
  setActivePortfolio: (id: string) => void
  createPortfolio: (name?: string) => string | null
  duplicatePortfolio: (id: string, name?: string) => string | null
  renamePortfolio: (id: string, name: string) => void
  softDeletePortfolio: (id: string) => void
  restorePortfolio: (id: string) => void
  reorderPortfolio: (id: string, targetId: string, position?: 'before' | 'after') => void

  /** All live portfolios shown as one. */
  overviewMode: boolean
  setOverviewMode: (on: boolean) => void
  displayHoldings: Holding[]
  overviewPortfolioCount: number
  displayLiabilities: Liability[]

  /** Both concern this device; without a session nothing happens. */
  enableSync: () => void
  /** Keeps the cloud's copies or erases them, for all devices; then it returns what came of it. */
  disableSync: (erases: boolean, options?: { announce?: boolean }) => Promise<CloudDeleteResult | undefined>
}

export const PortfolioContext = createContext<PortfolioContextValue | null>(null)

export function usePortfolio(): PortfolioContextValue {
  const value = useContext(PortfolioContext)
  if (!value) throw new Error('usePortfolio must be used within a PortfolioProvider')
  return value
}
