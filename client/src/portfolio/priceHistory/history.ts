import type { HistoryRange } from '../../data/wire/market'
import { isRecord } from '../../lib/record'
import { apiFetch } from '../../services/backend/apiFetch'
import type { ApiError, ApiResult } from '../../services/backend/apiResult'
import { pathSegment } from '../../services/backend/pathSegment'

export interface PriceHistory {
  points: { date: string; price: number }[]
  changePercent: number | null
  previousClose: number | null
  currency: string
}

/** The backend answers with an error for a security that has no history, which isn't a failure. */
const hasNoHistory = ({ status, code, devMessage }: ApiError) =>
  status === 404 ||
  code === 'NOT_FOUND' ||
  code === 'UNSUPPORTED_SYMBOL' ||
  devMessage.toLowerCase().includes('price history')

const numberOrNull = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : null)

/** Null for a security that has none. */
export async function fetchPriceHistory(
  ticker: string,
  range: HistoryRange,
): Promise<ApiResult<PriceHistory | null>> {
  const answer = await apiFetch(`/history/${pathSegment(ticker)}?range=${range}`, {
    errorContext: 'live_price',
  })
  if (!answer.ok) return hasNoHistory(answer.error) ? { ok: true, data: null } : answer
  const reply = isRecord(answer.data) ? answer.data : {}
  const dates = Array.isArray(reply.dates) ? (reply.dates as unknown[]) : []
  const prices = Array.isArray(reply.prices) ? (reply.prices as unknown[]) : []
  // A moment without a price is left out: it must not count as a price of 0.
  const points = dates.flatMap((date, index) => {
    const price = numberOrNull(prices[index])
    return price === null ? [] : [{ date: String(date as string), price }]
  })
  const history = {
    points,
    changePercent: numberOrNull(reply.pctChange),
    previousClose: numberOrNull(reply.previousClose),
    currency: typeof reply.currency === 'string' && reply.currency ? reply.currency : 'CAD',
  }
  return { ok: true, data: reply.error || points.length === 0 ? null : history }
}
