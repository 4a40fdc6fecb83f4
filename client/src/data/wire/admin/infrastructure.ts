/** How well a service works, as the backend judges it. Any other word counts as "unknown". */
export type ServiceStatus = 'ok' | 'warning' | 'critical' | 'unknown' | 'unconfigured'

interface ServiceWire {
  status: string
}

/** The backend's calls to a service. Times are ISO texts, and missing where there was no such call. */
interface CallsWire {
  lastSuccessAt?: string | null
  lastFailureAt?: string | null
  consecutiveFailures?: number
}

export interface HostingWire extends ServiceWire {
  memoryMB?: number
  heapUsedMB?: number
  heapTotalMB?: number
  uptimeHours?: number
  estBuildMinutes?: number
  pipelineLimit?: number
  pipelinePct?: number
  deploysMonth?: number
  nodeVersion: string
  startedAt: string
}

export interface DatabaseUse {
  dbSizeMB?: number
  dbLimitMB?: number
  dbPct?: number
}

export interface DatabaseWire extends ServiceWire, DatabaseUse {
  authUsers?: number
  /** By table. */
  rowCounts: Record<string, number>
}

export interface EmailUse {
  sentToday?: number
  dailyLimit?: number
  dailyPct?: number
  sentMonth?: number
  monthlyLimit?: number
  monthlyPct?: number
}

export interface EmailServiceWire extends ServiceWire, CallsWire, EmailUse {
  lastSentAt?: string | null
}

export interface BotChallengeWire extends ServiceWire {
  /** Null before the first call. */
  successRate: number | null
  successes?: number
  total?: number
  errors?: number
  expiries?: number
  /** The share of calls that failed. */
  errorRate?: number
  lastSuccessAt?: string | null
  lastErrorAt?: string | null
}

export interface AnalyticsServiceWire extends ServiceWire {
  configured?: boolean
  events30d?: number
  eventPct?: number
  persons?: number
}

export interface PriceSourcesWire {
  yahoo: Partial<ServiceWire> & CallsWire
  tmx: CallsWire
  /** Canadian dollars for one US dollar. */
  exchangeRate: { rate?: number | null; cacheAgeMinutes?: number | null }
}

export interface QuoteCountsWire {
  total: number
  primaryRate: number | null
  degradedRate: number | null
  failedRate: number | null
  successRate: number | null
  breakdown: { yahooPrimary: number; twelveData: number; yahooVariant: number; failed: number }
}

/** How often each source was the one that answered when a price was needed. */
export interface QuoteSourcesWire extends ServiceWire {
  /** "window" or "lifetime": which figures count. Any other word: there are too few. */
  basis: string
  windowMs: number
  windowStartedAt: string
  minSample: number
  thresholds: { primaryWarnPct: number; primaryCritPct: number; successCritPct: number }
  window: QuoteCountsWire
  lifetime: QuoteCountsWire
}

/** The findings about one vendor that are still open in Mission Control. */
export interface VendorFindings {
  total?: number
  blocker?: number
  major?: number
}

/** Figures that are missing are unknown, not zero. */
export interface InfrastructureReport {
  render: HostingWire
  supabase: DatabaseWire
  finnhub: ServiceWire & CallsWire & { used?: number; limit?: number; pct?: number; cacheHitRate?: number }
  twelveData: ServiceWire & CallsWire & { configured?: boolean }
  resend: EmailServiceWire
  nvidia: ServiceWire & {
    configured?: boolean
    lastCallAt?: string | null
    lastFailureAt?: string | null
  }
  scrapers: PriceSourcesWire
  quoteSources?: QuoteSourcesWire
  posthog?: AnalyticsServiceWire
  turnstile: BotChallengeWire
  findingsByVendor?: Partial<Record<'finnhub' | 'twelvedata' | 'resend' | 'nvidia', VendorFindings>>
  _meta: { totalRequestsServed?: number; nodeVersion: string; serverStartedAt: string }
}

/** What the backend's check of its own settings says. */
export interface ConfigVerdict {
  severity: string
  ok: boolean
  env: string
  problems: { code: string; severity: string; message: string }[]
}

export interface InfrastructureExchanges {
  'GET /admin/infrastructure': { answer: InfrastructureReport }
  'GET /admin/config-verdict': { answer: { verdict?: ConfigVerdict } }
}
