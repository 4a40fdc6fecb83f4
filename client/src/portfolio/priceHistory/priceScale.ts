import { chartBaseline, paddedDomain, tickDecimals } from '../../ui/chart/priceScale'
import type { PriceHistory } from './history'

/** What a history is compared to: a day to yesterday's close, a longer range to its first price. */
export function readPriceScale({ points, previousClose }: PriceHistory, isIntraday: boolean) {
  const prices = points.map(({ price }) => price)
  // A history always has a price, so this 0 is never used.
  const baseline = chartBaseline(isIntraday, prices, previousClose) ?? 0
  return {
    baseline,
    isAgainstClose: isIntraday && baseline === previousClose,
    decimals: tickDecimals([...prices, baseline]),
    ...paddedDomain(prices, baseline),
  }
}
