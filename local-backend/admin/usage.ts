import type { PressureWire, UsageReport } from '../../client/src/data/wire/admin/usage'
import type { Backend } from '../app'
import { manageNewsletter } from '../newsletter'
import type { Answer } from './adminRoutes'
import { groupBy } from './groupBy'
import { usageOf } from './thresholds'
import { CACHES, QUOTE_CACHE, VENDOR_CALLS } from './usageSamples'

const MINUTE_MS = 60_000
const DAY_MS = 24 * 60 * MINUTE_MS

const WINDOW_MS = 15 * MINUTE_MS
/** For the whole window: what a small server can easily answer, and how much the limited routes allow. */
const WINDOW_MAX = 1000
const LIMITED_MAX = 100
/** Routes that refuse when one person or address asks too often. */
const LIMITED = [
  'POST /auth/v1/',
  'PUT /auth/v1/',
  'POST /api/auth/send-email-verification',
  'GET /api/auth/export',
  'POST /api/newsletter/subscribe',
  'POST /api/csv-waitlist',
]

const percentOf = (part: number, whole: number) => Math.round((part / Math.max(whole, 1)) * 100)

/** The first part of a route: "etf" for "GET /api/etf/mer/:ticker". */
const familyOf = (route: string) => /^\S+ (?:\/api)?\/([^/]+)/.exec(route)?.[1] ?? 'other'

function pressure({ measures }: Backend): PressureWire {
  const refused = measures.requests(DAY_MS).filter(({ status }) => status === 429)
  const families = groupBy(refused, ({ route }) => familyOf(route))
  const tickers = measures.tickers.read()
  return {
    ...VENDOR_CALLS,
    uptimeMs: Math.round(measures.uptimeMs()),
    distinctTickers24h: tickers.count,
    tickersTruncated: tickers.dropped > 0,
    tickersCap: tickers.most,
    tickersDropped: tickers.dropped,
    rateLimited24h: refused.length,
    rateLimitedByFamily: Object.fromEntries(families.map(([name, { length }]) => [name, length])),
    bootWindowOpen: measures.uptimeMs() < 10 * MINUTE_MS,
    caches: CACHES,
  }
}

function traffic({ measures }: Backend): UsageReport['rateLimiter'] {
  const requests = measures.requests(WINDOW_MS)
  const enforced = requests.filter(({ route }) => LIMITED.some((start) => route.startsWith(start))).length
  return {
    recentRequests: requests.length,
    windowMax: WINDOW_MAX,
    pct: percentOf(requests.length, WINDOW_MAX),
    enforced,
    enforcedLimit: LIMITED_MAX,
    enforcedPct: percentOf(enforced, LIMITED_MAX),
  }
}

/** How close the services are to their limits, and how busy the backend is. */
export function usageAnswers(answer: Answer, backend: Backend) {
  const { store, signIn, measures } = backend
  answer('GET /admin/usage', (): UsageReport => {
    const database = usageOf(backend, 'supabase_db')
    const [day, month] = [usageOf(backend, 'resend_daily'), usageOf(backend, 'resend_monthly')]
    return {
      finnhub: usageOf(backend, 'finnhub_calls'),
      cache: QUOTE_CACHE,
      supabase: {
        dbSizeMB: database.used,
        dbLimitMB: database.limit,
        dbPct: database.pct,
        status: database.status,
        rowCounts: measures.database().counts,
      },
      resend: {
        sentToday: day.used,
        dailyLimit: day.limit,
        dailyPct: day.pct,
        sentMonth: month.used,
        monthlyLimit: month.limit,
        monthlyPct: month.pct,
      },
      rateLimiter: traffic(backend),
      thin: pressure(backend),
    }
  })

  const newsletter = manageNewsletter(store)
  answer('GET /admin/mission/newsletter-overlap', () => {
    const accounts = signIn.accounts.list().filter(({ confirmedAt }) => confirmedAt)
    const matched = accounts.filter(({ email, createdAt }) => {
      const since = newsletter.subscribedSince(email)
      return since !== null && since < createdAt
    }).length
    return {
      matchedAccounts: matched,
      totalAccounts: accounts.length,
      overlapPct: percentOf(matched, accounts.length),
    }
  })
}
