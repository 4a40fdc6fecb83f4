import { SESSION_KEYS } from '../../data/storageKeys'
import { ETF_MER_REFERENCE } from '../../data/reference/fundFees'
import type { FundFeeWire } from '../../data/wire/market'
import { isRecord } from '../../lib/record'
import { readJson, safeSessionStorage, writeKey } from '../storage/browserStorage'
import { apiFetch } from '../backend/apiFetch'
import { pathSegment } from '../backend/pathSegment'

// What a fund costs each year, as a percent of what it holds (its management expense ratio).

/** By ticker; null for a fund that the backend doesn't know. Lives as long as the browser's tab. */
const cache = new Map<string, number | null>()
const inFlight = new Map<string, Promise<number | null>>()
let isCacheLoaded = false

/** By base symbol: what was fetched since the page opened, and what was asked for. */
const fetched = new Map<string, number>()
const claimed = new Set<string>()

/** XEQT.TO and xeqt are one fund. */
export const merLookupKey = (ticker: string | null | undefined) =>
  (ticker ?? '').split('.')[0]?.trim().toUpperCase() ?? ''

/** The person's own figure first, then the table, then what was fetched. */
export function resolveMer(
  ticker: string,
  override: number | null | undefined,
  known: ReadonlyMap<string, number>,
): number | null {
  if (typeof override === 'number' && Number.isFinite(override)) return override
  const symbol = merLookupKey(ticker)
  return ETF_MER_REFERENCE.get(symbol) ?? known.get(symbol) ?? null
}

export const fetchedMerSnapshot = (): ReadonlyMap<string, number> => new Map(fetched)

export function rememberFetchedMer(symbol: string, mer: number) {
  if (symbol && Number.isFinite(mer)) fetched.set(symbol, mer)
}

/** True for the first who asks: a fund is fetched once, however often the fees are added up. */
export function claimMerFetch(symbol: string): boolean {
  if (!symbol || claimed.has(symbol)) return false
  claimed.add(symbol)
  return true
}

function loadCache() {
  if (isCacheLoaded) return
  isCacheLoaded = true
  const stored = readJson(safeSessionStorage(), SESSION_KEYS.fundFees)
  for (const [ticker, mer] of Object.entries(isRecord(stored) ? stored : {})) {
    if (mer === null || (typeof mer === 'number' && Number.isFinite(mer))) cache.set(ticker, mer)
  }
}

async function ask(ticker: string): Promise<number | null> {
  const answer = await apiFetch<Partial<FundFeeWire> | null>(`/etf/mer/${pathSegment(ticker)}`, {
    silent: true,
  })
  const mer = answer.ok ? answer.data?.mer : undefined
  const isKnown = typeof mer === 'number' && Number.isFinite(mer)
  // "Too many requests" and a backend that is away say nothing about the fund.
  if (answer.ok || answer.error.status === 404) {
    cache.set(ticker, isKnown ? mer : null)
    writeKey(safeSessionStorage(), SESSION_KEYS.fundFees, JSON.stringify(Object.fromEntries(cache)))
  }
  return isKnown ? mer : null
}

/** Percent a year, or null where nobody knows. */
export function fetchFundFee(ticker: string): Promise<number | null> {
  loadCache()
  const key = ticker.trim().toUpperCase()
  if (!key) return Promise.resolve(null)
  const known = cache.get(key)
  if (known !== undefined) return Promise.resolve(known)
  const running = inFlight.get(key) ?? ask(key).finally(() => inFlight.delete(key))
  inFlight.set(key, running)
  return running
}
