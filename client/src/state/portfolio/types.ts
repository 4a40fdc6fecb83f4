import type { QuoteWire } from '../../data/wire/market'
import type { PortfolioRowWire } from '../../data/wire/sync'

/** The last quote of a security, or what a person typed for a holding that has none. */
export interface TickerData extends QuoteWire {
  /** On this device only: the last attempt to price it failed. */
  _quoteFailed?: boolean
  /** On this device only: attempts in a row that found no quote. */
  _quoteFailCount?: number
  /** The price is the last close, as guests see it, while the market had another one already. */
  _isLastClose?: true
  /** From a file that tells neither sector nor country: a market may still know it, until one says no. */
  _mayBeListed?: true
}

/** A cost that a quote in another currency has converted. */
export interface ConvertedCost {
  /** As it was entered. */
  amount: number
  currency: string
  /** What came out. Another `bookValue` than this was entered since. */
  result: number
}

/** The price on a statement, for a row that was imported while the market's was missing or far off. */
export interface StatementPrice {
  price: number
  currency: string
  /** The market's has come near it since, and counts from then on. */
  isConfirmed?: boolean
}

export interface Holding {
  id: string
  tickerData: TickerData
  shares: number
  /** Shares × price, in the holding's currency. */
  totalValue: number
  /** Absent means "Standard". */
  accountName?: string
  /** What was paid in all; absent when unknown. */
  bookValue?: number
  convertedCost?: ConvertedCost
  statementPrice?: StatementPrice
  /** A fee typed by the person, in percent a year. */
  merOverride?: number | null
}

/** A debt against an account, such as margin. */
export interface Liability {
  accountName: string
  /** Above 0. */
  amount: number
  currency: string
  source?: string
  asOf?: string
}

/** What a push changed since the last agreement. Texts as in a signature. */
export interface SentChange {
  name: string
  /** Each position with its values; a position without any was removed. */
  rows: [position: string, values: readonly string[]][]
  hasArrived?: boolean
}

/** What was pushed, until the cloud is known to have kept it. */
export interface Unsettled {
  changes: SentChange[]
  /** How often a position had to be sent again. */
  repeats: [position: string, times: number][]
}

export interface Portfolio {
  id: string
  name: string
  holdings: Holding[]
  /** When it was removed; null while it is live. */
  deletedAt: string | null
  cloudId?: string
  /** The cloud's copy was last known to be removed: who is right when the two differ then is whoever changed it. */
  isRemovedInCloud?: boolean
  liabilities?: Liability[]
  /** The content last known to equal the cloud copy. */
  lastSyncedSignature?: string
  unsettled?: Unsettled
  /** Milliseconds: the first change that hasn't been pushed. */
  dirtySince?: number
  syncBlockedReason?: string
  syncBlockedUntil?: number
}

export interface PortfolioCollection {
  /** Never empty, in the order of the tabs; removed ones keep their place. */
  portfolios: Portfolio[]
  activeId: string
}

/** One tab. */
export interface PortfolioSummary {
  id: string
  name: string
  holdingsCount: number
  deletedAt: string | null
  syncBlockedUntil: number | null
}

/** One portfolio as the backend keeps it. */
export type CloudPortfolioRow = PortfolioRowWire
