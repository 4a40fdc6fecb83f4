import type { DatabaseUse, EmailUse } from './infrastructure'

/** What the backend itself has done since its start, at most 24 hours ago. */
export interface PressureWire {
  fxCalls24h: number
  uptimeMs: number
  vixCalls24h: number
  distinctTickers24h: number
  /** Whether there were more tickers than the backend counts. */
  tickersTruncated: boolean
  tickersCap: number
  tickersDropped: number
  /** Requests that were refused because there had been too many. */
  rateLimited24h: number
  rateLimitedByFamily?: Record<string, number>
  /** Whether the backend started less than ten minutes ago. */
  bootWindowOpen: boolean
  missesPostBoot10m: number
  /** Rates in percent; null before the cache was first asked. */
  caches?: { name: string; hitRate: number | null; hits: number; misses: number }[]
}

/**
 * How near the services are to their limits. Anything can be missing, and is then unknown, not zero. For the levels see
 * `levelOf`.
 */
export interface UsageReport {
  finnhub?: { used?: number; limit?: number; pct?: number; status?: string }
  cache?: { hitRate?: number; hits?: number; misses?: number }
  supabase?: DatabaseUse & {
    status?: string
    /** By table. */
    rowCounts?: Record<string, number>
  }
  resend?: EmailUse
  /** Requests in the last 15 minutes: all of them, and those to routes that refuse too many. */
  rateLimiter?: {
    recentRequests?: number
    windowMax?: number
    pct?: number
    enforced?: number
    enforcedLimit?: number
    enforcedPct?: number
  }
  thin?: Partial<PressureWire>
}

/** An address to which no e-mail is sent any more. */
export interface SuppressionWire {
  id: string
  email: string
  reason: string
  bounce_type?: string | null
  updated_at: string
}

export interface SuppressionsWire {
  /** The latest first. */
  rows: SuppressionWire[]
  /** Counts also those that aren't in `rows`. Missing if it is unknown. */
  total?: number
  available: boolean
}

/** How many accounts belong to people who had the newsletter before. */
export interface NewsletterOverlapWire {
  matchedAccounts: number
  totalAccounts: number
  overlapPct: number
}

export interface UsageExchanges {
  'GET /admin/usage': { answer: UsageReport }
  'GET /admin/email-suppressions': { query: { limit: number; _: number }; answer: SuppressionsWire }
  'GET /admin/mission/newsletter-overlap': { answer: Partial<NewsletterOverlapWire> }
}
