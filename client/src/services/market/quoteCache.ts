import type { QuoteWire } from '../../data/wire/market'
import { isWithin } from '../../lib/isWithin'
import { isRecord } from '../../lib/record'
import { readJson, removeKeysMatching, safeSessionStorage, writeKey } from '../storage/browserStorage'
import { readQuote } from './readQuote'

/** The answer for one ticker, as the backend gives it. */
export type QuotePayload = QuoteWire

interface QuoteCacheEntry {
  data: QuotePayload
  /** When it was written. */
  ts: number
}

const QUOTE_CACHE_TTL_MS = 60_000
const QUOTE_CACHE_PREFIX = 'talvo_q_'

const memory = new Map<string, QuoteCacheEntry>()

const isFresh = ({ ts }: { ts: number }) => isWithin(QUOTE_CACHE_TTL_MS, ts)

/** The tab's own storage keeps quotes over a reload, for a minute. */
function readStored(ticker: string): QuoteCacheEntry | null {
  const stored = readJson(safeSessionStorage(), `${QUOTE_CACHE_PREFIX}${ticker}`)
  if (!isRecord(stored) || typeof stored.ts !== 'number') return null
  const data = readQuote(stored.data)
  return data && { data, ts: stored.ts }
}

export function readCachedQuote(ticker: string): QuotePayload | null {
  const remembered = memory.get(ticker)
  if (remembered && isFresh(remembered)) return remembered.data
  const stored = readStored(ticker)
  if (!stored || !isFresh(stored)) return null
  memory.set(ticker, stored)
  return stored.data
}

export function writeCachedQuote(ticker: string, data: QuotePayload) {
  const entry: QuoteCacheEntry = { data, ts: Date.now() }
  memory.set(ticker, entry)
  writeKey(safeSessionStorage(), `${QUOTE_CACHE_PREFIX}${ticker}`, JSON.stringify(entry))
}

export function forgetQuotes() {
  memory.clear()
  removeKeysMatching(safeSessionStorage(), new RegExp(`^${QUOTE_CACHE_PREFIX}`))
}
