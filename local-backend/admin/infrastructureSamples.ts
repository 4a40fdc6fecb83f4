import type { QuoteCountsWire, QuoteSourcesWire } from '../../client/src/data/wire/admin/infrastructure'

const MINUTE_MS = 60_000
const HOUR_MS = 60 * MINUTE_MS

/**
 * Stands in for the services that a real backend depends on. This one asks none of them, so these figures never
 * change, but for times, which are always as long ago.
 */
export const SAMPLES = {
  finnhub: { callsPerMinute: 14, cacheHits: 1_872, cacheMisses: 264, lastSuccessMs: 2 * MINUTE_MS },
  twelveData: { lastSuccessMs: 3 * MINUTE_MS },
  yahoo: { lastSuccessMs: MINUTE_MS },
  tmx: { lastSuccessMs: 5 * HOUR_MS },
  exchangeRate: { cacheAgeMinutes: 18 },
  posthog: { events30d: 128_400, persons: 1_946 },
  /** Each builds the development branch and the main one. */
  deploysMonth: 14,
  minutesPerDeploy: 6,
}

const percentOf = (count: number, total: number) => Math.round((count / total) * 100)

function countQuotes(yahooPrimary: number, twelveData: number, yahooVariant: number, failed: number) {
  const total = yahooPrimary + twelveData + yahooVariant + failed
  return {
    total,
    primaryRate: percentOf(yahooPrimary, total),
    degradedRate: percentOf(twelveData + yahooVariant, total),
    failedRate: percentOf(failed, total),
    successRate: percentOf(total - failed, total),
    breakdown: { yahooPrimary, twelveData, yahooVariant, failed },
  } satisfies QuoteCountsWire
}

export const sampleQuoteSources = (nowMs: number): QuoteSourcesWire => ({
  status: 'ok',
  basis: 'window',
  windowMs: 24 * HOUR_MS,
  windowStartedAt: new Date(nowMs - 19 * HOUR_MS).toISOString(),
  minSample: 50,
  thresholds: { primaryWarnPct: 90, primaryCritPct: 50, successCritPct: 95 },
  window: countQuotes(2_318, 61, 24, 5),
  lifetime: countQuotes(41_207, 903, 388, 74),
})
