import type { QuotesRequestWire, QuotesWire } from '../../../data/wire/market'
import { pause } from '../../../lib/pause'
import { isRecord } from '../../../lib/record'
import { apiFetch } from '../../../services/backend/apiFetch'
import type { ApiError } from '../../../services/backend/apiResult'
import { isOffline } from '../../../services/backend/reachability'
import { RETRY_DELAYS_MS, waitFor } from '../../../services/backend/retryPolicy'
import { type QuotePayload, writeCachedQuote } from '../../../services/market/quoteCache'
import { readQuote } from '../../../services/market/readQuote'
import { requestLimit } from '../../sync/channel'

// Gets the prices of many tickers with few requests.

export const MAX_TICKERS_PER_REQUEST = 200
/** Tickers that a market can have. Others aren't sent to the backend. */
const MARKET_TICKER_RE = /^[A-Z\d.-]{1,10}$/
/** How often tickers that the backend is still fetching are requested again. */
const PENDING_ROUNDS = RETRY_DELAYS_MS.length
/** Until a refresh has ended, the person can't begin another. So a longer wait is left to the next one. */
const LONGEST_WAIT_MS = 60_000

export interface QuoteBatchResult {
  quotes: Map<string, QuotePayload>
  /** Why there is no price: "NO_QUOTE", "INVALID_TICKER" and so on. */
  failed: Map<string, string>
  /** Tickers to request again. */
  pending: string[]
  /** Whether the backend asked for fewer requests: all remaining tickers then wait. */
  rateLimited: boolean
  retryAfterMs?: number
  /** Whether the backend can only answer for single tickers. */
  unsupported: boolean
  lastError?: ApiError
}

const groupsOf = (tickers: readonly string[]) =>
  Array.from({ length: Math.ceil(tickers.length / MAX_TICKERS_PER_REQUEST) }, (_, i) =>
    tickers.slice(i * MAX_TICKERS_PER_REQUEST, (i + 1) * MAX_TICKERS_PER_REQUEST),
  )

function sortAnswer(body: unknown, result: QuoteBatchResult) {
  const { quotes, pending }: { [K in keyof QuotesWire]?: unknown } = isRecord(body) ? body : {}
  for (const [ticker, answer] of Object.entries(isRecord(quotes) ? quotes : {})) {
    const quote = readQuote(answer)
    if (quote) {
      result.quotes.set(ticker, quote)
      writeCachedQuote(ticker, quote)
    } else {
      const code = isRecord(answer) ? answer.code : undefined
      result.failed.set(ticker, typeof code === 'string' ? code : 'MALFORMED')
    }
  }
  if (Array.isArray(pending)) {
    result.pending.push(...pending.filter((ticker) => typeof ticker === 'string'))
  }
}

/** Requests each ticker once. */
export async function fetchQuoteBatch(tickers: readonly unknown[]): Promise<QuoteBatchResult> {
  const result: QuoteBatchResult = {
    quotes: new Map(),
    failed: new Map(),
    pending: [],
    rateLimited: false,
    unsupported: false,
  }
  const texts = tickers
    .filter((ticker) => typeof ticker === 'string')
    .map((ticker) => ticker.trim().toUpperCase())
  const distinct = [...new Set(texts)].filter(Boolean)
  for (const ticker of distinct)
    if (!MARKET_TICKER_RE.test(ticker)) result.failed.set(ticker, 'INVALID_TICKER')

  const groups = groupsOf(distinct.filter((ticker) => !result.failed.has(ticker)))
  for (const [index, group] of groups.entries()) {
    const json: QuotesRequestWire = { tickers: group }
    const answer = await apiFetch('/quotes', { method: 'POST', json, silent: true, signal: requestLimit() })
    if (answer.ok) {
      sortAnswer(answer.data, result)
      continue
    }
    const { status, retryAfterMs } = answer.error
    if (status === 404 || status === 429) {
      result.unsupported = status === 404
      result.rateLimited = status === 429
      result.retryAfterMs = retryAfterMs
      result.pending.push(...groups.slice(index).flat())
      break
    }
    if (status === 400) for (const ticker of group) result.failed.set(ticker, 'INVALID_TICKER')
    else {
      result.pending.push(...group)
      result.lastError = answer.error
    }
  }
  return result
}

/**
 * Requests the tickers, and up to three more times those that are still pending. Whatever is pending after that keeps
 * its old price.
 */
export async function resolveBatch(
  tickers: readonly string[],
  sleep: (ms: number) => Promise<unknown> = pause,
  random: () => number = Math.random,
): Promise<QuoteBatchResult> {
  const result = await fetchQuoteBatch(tickers)
  for (let round = 0; round < PENDING_ROUNDS; round++) {
    // Without a network there is nothing to wait for: whoever returns to it asks again.
    if (result.pending.length === 0 || result.rateLimited || result.unsupported || isOffline()) break
    const waitMs = waitFor(result.lastError ?? { status: 200 }, round, random) ?? RETRY_DELAYS_MS[round] ?? 0
    if (waitMs > LONGEST_WAIT_MS) break
    await sleep(waitMs)
    const { quotes, failed, ...state } = await fetchQuoteBatch(result.pending)
    for (const [ticker, quote] of quotes) result.quotes.set(ticker, quote)
    for (const [ticker, code] of failed) result.failed.set(ticker, code)
    Object.assign(result, { lastError: undefined }, state)
  }
  return result
}
