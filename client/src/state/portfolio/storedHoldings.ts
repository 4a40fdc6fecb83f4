// Rows as they are read from storage or from the account. A damaged row is repaired as far as its other fields allow.
import { isRecord } from '../../lib/record'
import { withReadableFacts } from '../../services/market/readQuote'
import { holdingCurrency } from '../exchangeRates/rates'
import { CASH_HOLDING_TICKER, cashTickerFor } from './cashTicker'
import { newUuid } from './collection'
import { isConvertedCost } from './cost'
import { holdingSyncKey, parseSignatureBaseline, portfolioSignature } from './signature'
import { isStatementPrice } from './statementPrice'
import type { Holding, TickerData } from './types'
import { withValues } from './withValues'

const isFinite = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value)

/**
 * JSON stores an invalid number as null. The number of shares can mostly be worked out from the row's value, or from
 * the last sync.
 */
function mendedShares(row: Holding, lastSyncedSignature: string | undefined): number {
  const price: unknown = row.tickerData.price
  if (isFinite(row.totalValue) && isFinite(price) && price > 0) {
    // Rounded, because a division leaves floating-point errors in the last digits.
    return Number((row.totalValue / price).toPrecision(12))
  }
  const agreed = parseSignatureBaseline(lastSyncedSignature)?.get(holdingSyncKey(row))
  const shares = agreed?.length === 1 ? Number.parseFloat(agreed[0] ?? '') : Number.NaN
  return isFinite(shares) ? shares : 0
}

/** Screens need a ticker and a price. Older versions stored foreign cash under the ticker of Canadian cash. */
function mendQuote(row: Holding): TickerData {
  const data = (isRecord(row.tickerData) ? withReadableFacts(row.tickerData) : {}) as TickerData
  const ticker = typeof data.ticker === 'string' ? data.ticker : ''
  const worth = row.totalValue / row.shares
  return withValues(data, {
    ticker: ticker === CASH_HOLDING_TICKER ? cashTickerFor(holdingCurrency(row)) : ticker,
    price: isFinite(data.price) ? data.price : isFinite(worth) ? worth : 0,
  })
}

/** Repairs one stored row: the same object when nothing was wrong, null when nothing can be made of it. */
function mendHolding(value: unknown, lastSyncedSignature: string | undefined): Holding | null {
  if (!isRecord(value)) return null
  const hasTicker = isRecord(value.tickerData) && typeof value.tickerData.ticker === 'string'
  if (!hasTicker && !isFinite(value.shares)) return null
  const stored = value as unknown as Holding
  const { id, accountName, bookValue, convertedCost, merOverride, statementPrice, totalValue, typedShares } =
    stored
  const tickerData = mendQuote(stored)
  const shares = isFinite(stored.shares)
    ? stored.shares
    : mendedShares({ ...stored, tickerData }, lastSyncedSignature)
  return withValues(stored, {
    id: typeof id === 'string' ? id : newUuid(),
    tickerData,
    shares,
    totalValue: isFinite(totalValue) ? totalValue : shares * tickerData.price,
    // Optional fields that can't be read are left out. A cost of 0, for example, would make the whole value a gain.
    accountName: typeof accountName === 'string' ? accountName : undefined,
    bookValue: isFinite(bookValue) ? bookValue : undefined,
    convertedCost: isConvertedCost(convertedCost) ? convertedCost : undefined,
    statementPrice: isStatementPrice(statementPrice) ? statementPrice : undefined,
    merOverride: merOverride === null || isFinite(merOverride) ? merOverride : undefined,
    typedShares: isFinite(typedShares) ? typedShares : undefined,
  })
}

/**
 * Makes sure that no two have the same id. A change finds its holding or portfolio by the id, so it would change or
 * remove both.
 */
export function withOwnIds<Item extends { id: string }>(items: Item[]): Item[] {
  if (new Set(items.map(({ id }) => id)).size === items.length) return items
  const taken = new Set<string>()
  return items.map((item) => {
    if (taken.has(item.id)) return { ...item, id: newUuid() }
    taken.add(item.id)
    return item
  })
}

/** Repairs all rows. Returns the same list when nothing was wrong. */
export function mendHoldings(values: unknown[], lastSyncedSignature?: string): Holding[] {
  const mended = values.map((value) => mendHolding(value, lastSyncedSignature))
  const isWhole = mended.every((holding, i) => holding !== null && holding === values[i])
  return withOwnIds(isWhole ? (values as Holding[]) : mended.filter((holding) => holding !== null))
}

/**
 * The signature of the last sync, adjusted to the repaired rows. Undefined when it can't be adjusted: the next merge
 * then joins both copies, and doesn't take damaged rows for removed ones.
 */
export function mendedSignature(
  name: unknown,
  lastSyncedSignature: string | undefined,
  stored: readonly unknown[],
  holdings: readonly Holding[],
): string | undefined {
  if (holdings === stored) return lastSyncedSignature
  const rows = stored.filter(isRecord) as unknown as Holding[]
  const isSamePositions =
    holdings.length === stored.length &&
    holdings.every((holding, i) => holdingSyncKey(holding) === holdingSyncKey(rows[i] ?? holding))
  if (isSamePositions) return lastSyncedSignature
  const wasSynced = rows.length === holdings.length && portfolioSignature(name, rows) === lastSyncedSignature
  return wasSynced ? portfolioSignature(name, holdings) : undefined
}

/** A price that another device couldn't get may well be available here. */
const withoutFailures = (holding: Holding): Holding =>
  withValues(holding, {
    tickerData: withValues(holding.tickerData, { _quoteFailed: undefined, _quoteFailCount: undefined }),
  })

/** The rows of an account's copy, and whether the copy is damaged: then it can't show what was removed or changed. */
export function readCloudHoldings(value: unknown): { holdings: Holding[]; isDamaged: boolean } {
  const rows: unknown[] = Array.isArray(value) ? value : []
  const isDamaged = !Array.isArray(value) || rows.some((row) => !isRecord(row) || !isFinite(row.shares))
  return { holdings: mendHoldings(rows).map(withoutFailures), isDamaged }
}
