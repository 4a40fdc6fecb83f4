import { fxFactor, holdingCurrency } from '../exchangeRates/rates'
import type { RatesMap } from '../exchangeRates/types'
import { isMarketOpen, latestSession } from '../portfolio/marketHours'
import { type PriceViewer, priceMode } from '../portfolio/priceForViewer'
import type { Holding, TickerData } from '../portfolio/types'

export interface DayChange {
  changeCAD: number
  /** The value of the same holdings at the previous close. */
  baseCAD: number
  /** Percent; null when that value is 0. */
  pct: number | null
  hasData: boolean
  /** How many holdings are left out, because a guest's price is the last close and the market is open. */
  staleCount: number
  /** The time of the oldest price from before the latest session; null when there is none. */
  outdatedSinceMs: number | null
}

const isPositive = (price: number | undefined): price is number => typeof price === 'number' && price > 0

const isVenueOpen = ({ venueOpen, cachedAt }: TickerData) => {
  if (typeof venueOpen === 'boolean') return venueOpen
  const time = Date.parse(cachedAt ?? '')
  return !Number.isNaN(time) && isMarketOpen(time)
}

export function computeDayChange(
  holdings: readonly Holding[],
  rates: RatesMap,
  viewer: PriceViewer,
  nowMs = Date.now(),
): DayChange {
  const { openedMs } = latestSession(nowMs)
  const seesLastClose = priceMode(viewer) === 'lastClose'
  let changeCAD = 0
  let baseCAD = 0
  let staleCount = 0
  let outdatedSinceMs: number | null = null
  for (const holding of holdings) {
    const { tickerData, shares } = holding
    if (!tickerData || !isPositive(tickerData.previousClose)) continue
    const takenMs = Date.parse(tickerData.cachedAt ?? '')
    if (takenMs < openedMs) {
      // A holding that no longer gets a price shows that in its row. It must not hide the change of the others.
      if (!tickerData._quoteFailed) outdatedSinceMs = Math.min(takenMs, outdatedSinceMs ?? takenMs)
      continue
    }
    // A person who has just signed in still has the prices that guests see.
    const isLastClose = tickerData._isLastClose || (seesLastClose && typeof tickerData.lastClose === 'number')
    if (isLastClose && isVenueOpen(tickerData)) {
      staleCount++
      continue
    }
    const factor = fxFactor(holdingCurrency(holding), rates)
    if (factor === null) continue
    const change = (tickerData.price - tickerData.previousClose) * shares * factor
    const base = tickerData.previousClose * shares * factor
    if (!Number.isFinite(change) || !Number.isFinite(base)) continue
    changeCAD += change
    baseCAD += base
  }
  const hasData = baseCAD > 0
  const pct = hasData ? (changeCAD / baseCAD) * 100 : null
  return { changeCAD, baseCAD, pct, hasData, staleCount, outdatedSinceMs }
}

export interface Mover {
  ticker: string
  /** The change since the previous close, in percent. */
  pct: number
}

export const byTicker = (a: Mover, b: Mover) => (a.ticker < b.ticker ? -1 : a.ticker > b.ticker ? 1 : 0)

/** The largest moves of the day, up or down. Each ticker counts once. */
export function topMovers(holdings: readonly Holding[], count = Number.POSITIVE_INFINITY): Mover[] {
  const movers = new Map<string, Mover>()
  for (const { tickerData } of holdings) {
    if (!tickerData || movers.has(tickerData.ticker) || !isPositive(tickerData.previousClose)) continue
    const pct = ((tickerData.price - tickerData.previousClose) / tickerData.previousClose) * 100
    if (Number.isFinite(pct)) movers.set(tickerData.ticker, { ticker: tickerData.ticker, pct })
  }
  return [...movers.values()]
    .sort((a, b) => Math.abs(b.pct) - Math.abs(a.pct) || byTicker(a, b))
    .slice(0, count)
}
