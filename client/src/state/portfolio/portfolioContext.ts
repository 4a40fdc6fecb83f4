import { createContext, useContext } from 'react'
import type { HoldingsImport } from './owner/importHoldings'
import type { PriceViewer } from './priceForViewer'
import type { CloudDeleteResult } from './detachFromCloud'
import type { SyncState } from './sync/cloudSync'
import type { Holding, Liability, PortfolioSummary, TickerData } from './types'

/** The row that was added last, so that it can be highlighted. */
export interface LastAdded {
  ticker: string
  accountName: string
  currency: string
  atMs: number
}

/** What screens can read and do with the portfolios. The active portfolio is the one on the screen. */
export interface PortfolioContextValue extends SyncState {
  holdings: Holding[]
  /**
   * The amount is a number of shares, or money in the holding's currency. False when the purchase has no value that
   * could be stored. It goes to the portfolio that was active when the purchase began, also if it takes long.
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
  /** Fields that are undefined stay as they are. */
  updateHolding: (id: string, shares?: number, bookValue?: number, price?: number) => void
  setMerOverride: (id: string, percent: number | null) => void
  removeHolding: (id: string) => void
  /** Puts a removed holding back in its place, as it was. Does nothing when it is there already. */
  restoreHolding: (id: string) => void
  removeAccount: (accountName: string) => void
  /**
   * Call it before the file's holdings get their prices. The function that it returns adds everything from the file, in
   * one change.
   */
  beginImport: (portfolioId: string) => (imported: HoldingsImport) => void
  priceViewer: PriceViewer
  lastAdded: LastAdded | null

  /** Both resolve to the ids of the holdings that changed. */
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

  /** Whether all portfolios are shown as one. */
  overviewMode: boolean
  setOverviewMode: (on: boolean) => void
  displayHoldings: Holding[]
  overviewPortfolioCount: number
  displayLiabilities: Liability[]

  /** Concerns this device only. Does nothing for a guest. */
  enableSync: () => void
  /**
   * Switches the sync off on all devices, and keeps or erases the account's copies. Resolves to the result of erasing
   * them.
   */
  disableSync: (erases: boolean, options?: { announce?: boolean }) => Promise<CloudDeleteResult | undefined>
}

export const PortfolioContext = createContext<PortfolioContextValue | null>(null)

export function usePortfolio(): PortfolioContextValue {
  const value = useContext(PortfolioContext)
  if (!value) throw new Error('usePortfolio must be used within a PortfolioProvider')
  return value
}
