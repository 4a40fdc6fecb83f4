import { SESSION_KEYS } from '../../data/storageKeys'
import { ETF_MER_REFERENCE } from '../../data/reference/fundFees'
import type { FundFeeWire } from '../../data/wire/market'
import { isRecord } from '../../lib/record'
import { createStore } from '../../lib/store'
import { readJson, removeKey, safeSessionStorage, writeKey } from '../storage/browserStorage'
import { apiFetch } from '../backend/apiFetch'
import { pathSegment } from '../backend/pathSegment'
import { onReachabilityRecovered } from '../backend/reachability'

// What a fund costs each year, as a percent of what it holds (its management expense ratio).

/** By ticker; null for a fund that the backend doesn't know. Kept until the browser's tab is closed. */
const cache = new Map<string, number | null>()
const inFlight = new Map<string, Promise<number | null>>()
let isCacheLoaded = false
/** Counts the sign-outs, so that answers to earlier requests can be dropped. */
let life = 0

/** By symbol without its exchange: the fees that were fetched since the page opened. */
export const fetchedFees = createStore<ReadonlyMap<string, number>>(new Map())

/** XEQT.TO and xeqt are the same fund. */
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

function loadCache() {
  if (isCacheLoaded) return
  isCacheLoaded = true
  const stored = readJson(safeSessionStorage(), SESSION_KEYS.fundFees)
  for (const [ticker, mer] of Object.entries(isRecord(stored) ? stored : {})) {
    if (mer === null || (typeof mer === 'number' && Number.isFinite(mer))) cache.set(ticker, mer)
  }
}

async function ask(ticker: string): Promise<number | null> {
  const startedIn = life
  const answer = await apiFetch<Partial<FundFeeWire> | null>(`/etf/mer/${pathSegment(ticker)}`, {
    silent: true,
  })
  const mer = answer.ok ? answer.data?.mer : undefined
  const isKnown = typeof mer === 'number' && Number.isFinite(mer)
  // "Too many requests" and a lost connection say nothing about the fund.
  if (startedIn === life && (answer.ok || answer.error.status === 404)) {
    cache.set(ticker, isKnown ? mer : null)
    writeKey(safeSessionStorage(), SESSION_KEYS.fundFees, JSON.stringify(Object.fromEntries(cache)))
  }
  return isKnown ? mer : null
}

/** Percent a year, or null when it isn't known. */
export function fetchFundFee(ticker: string): Promise<number | null> {
  loadCache()
  const key = ticker.trim().toUpperCase()
  if (!key) return Promise.resolve(null)
  const known = cache.get(key)
  if (known !== undefined) return Promise.resolve(known)
  const running = inFlight.get(key)
  if (running) return running
  const request = ask(key).finally(() => {
    // After a sign-out, there may be a newer request for the same fund.
    if (inFlight.get(key) === request) inFlight.delete(key)
  })
  inFlight.set(key, request)
  return request
}

/** Few at once, so that the fees of a large portfolio don't delay the prices. */
const REQUESTS_AT_ONCE = 4

/** The symbols that were asked for, each once, and those still to ask for. */
const asked = new Set<string>()
const waiting: { symbol: string; ticker: string }[] = []
let requestCount = 0

// After a lost connection, funds without an answer may be asked for again.
onReachabilityRecovered(() => asked.clear())

async function askInTurn() {
  for (let next = waiting.shift(); next; next = waiting.shift()) {
    const { symbol, ticker } = next
    const startedIn = life
    const mer = await fetchFundFee(ticker)
    if (mer !== null && startedIn === life) fetchedFees.set((known) => new Map(known).set(symbol, mer))
  }
  requestCount -= 1
}

/** Asks for the fees of these funds, and adds the answers to `fetchedFees`. */
export function learnFundFees(tickers: readonly string[]) {
  for (const ticker of tickers) {
    const symbol = merLookupKey(ticker)
    if (!symbol || asked.has(symbol)) continue
    asked.add(symbol)
    waiting.push({ symbol, ticker })
  }
  while (waiting.length > 0 && requestCount < REQUESTS_AT_ONCE) {
    requestCount += 1
    void askInTurn()
  }
}

/** For a sign-out: the tickers would show what the person held. */
export function forgetFundFees() {
  life += 1
  cache.clear()
  inFlight.clear()
  asked.clear()
  waiting.length = 0
  removeKey(safeSessionStorage(), SESSION_KEYS.fundFees)
  fetchedFees.set(new Map())
}
