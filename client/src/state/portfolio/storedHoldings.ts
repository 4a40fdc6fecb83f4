import { isRecord } from '../../lib/record'
import { CASH_HOLDING_TICKER, cashTickerFor } from './cashTicker'
import { newUuid } from './collection'
import type { Holding, TickerData } from './types'

const isFinite = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value)

/** Foreign cash was once stored under the ticker of Canadian cash. */
function withOwnCashTicker(data: TickerData): TickerData {
  const { ticker, currency } = data
  if (ticker !== CASH_HOLDING_TICKER || typeof currency !== 'string' || !currency || currency === 'CAD')
    return data
  return { ...data, ticker: cashTickerFor(currency) }
}

/** JSON writes a number that isn't one as null. The count of shares can mostly be told from the value. */
function mendedShares({ totalValue, tickerData }: Record<string, unknown>): number {
  const price = isRecord(tickerData) ? tickerData.price : undefined
  return isFinite(totalValue) && isFinite(price) && price > 0 ? totalValue / price : 0
}

/** One stored row as it must be: the same object when it is, null when nothing can be made of it. */
export function mendHolding(value: unknown): Holding | null {
  if (!isRecord(value)) return null
  const hasTicker = isRecord(value.tickerData) && typeof value.tickerData.ticker === 'string'
  if (!hasTicker && !isFinite(value.shares)) return null
  const row = value as unknown as Holding
  const tickerData = hasTicker ? withOwnCashTicker(row.tickerData) : row.tickerData
  if (typeof value.id === 'string' && isFinite(value.shares) && tickerData === row.tickerData) return row
  const shares = isFinite(value.shares) ? value.shares : mendedShares(value)
  return {
    ...row,
    id: typeof value.id === 'string' ? value.id : newUuid(),
    tickerData,
    shares,
    totalValue: isFinite(value.totalValue) ? value.totalValue : shares * (tickerData?.price || 0),
  }
}

/** An edit finds its row by the id: two rows with one id would change together. */
export function withOwnIds(holdings: Holding[]): Holding[] {
  const taken = new Set<string>()
  let isWhole = true
  const own = holdings.map((holding) => {
    if (!taken.has(holding.id)) {
      taken.add(holding.id)
      return holding
    }
    isWhole = false
    return { ...holding, id: newUuid() }
  })
  return isWhole ? holdings : own
}

/** The same list when nothing in it had to be mended. */
export function mendHoldings(values: unknown[]): Holding[] {
  const mended = values.map(mendHolding)
  const isWhole = mended.every((holding, i) => holding !== null && holding === values[i])
  return withOwnIds(isWhole ? (values as Holding[]) : mended.filter((holding) => holding !== null))
}

export const readCloudHoldings = (value: unknown): Holding[] =>
  Array.isArray(value) ? mendHoldings(value) : []
