import { fxFactor, holdingCurrency } from '../exchangeRates/rates'
import type { RatesMap } from '../exchangeRates/types'
import { isMarketOpen, latestSession } from '../portfolio/marketHours'
import { type PriceViewer, priceMode } from '../portfolio/priceForViewer'
import type { Holding, TickerData } from '../portfolio/types'

export interface DayChange {
  changeCAD: number
  /** The same holdings at the previous close. */
  baseCAD: number
  /** Percent; null without a base. */
  pct: number | null
  hasData: boolean
  /** Holdings left out because their price isn't today's close yet. */
  staleCount: number
  /** When the oldest price was taken that is from before the latest session; null when there is none. */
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
      // One that no longer gets a price says so in its row, and doesn't take the others' change away.
      if (!tickerData._quoteFailed) outdatedSinceMs = Math.min(takenMs, outdatedSinceMs ?? takenMs)
      continue
    }
    // Whoever has just signed in still has a guest's prices.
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
  /** Percent since the previous close. */
  pct: number
}

export const byTicker = (a: Mover, b: Mover) => (a.ticker < b.ticker ? -1 : a.ticker > b.ticker ? 1 : 0)

/** The largest moves of the day, up or down; a ticker counts once. */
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
