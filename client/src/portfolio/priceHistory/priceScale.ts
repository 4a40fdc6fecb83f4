import { chartBaseline, paddedDomain, tickDecimals } from '../../ui/chart/priceScale'
import type { PriceHistory } from './history'

/** How a history is drawn: a day against yesterday's close, a longer time against its first price. */
export function readPriceScale({ points, previousClose }: PriceHistory, isIntraday: boolean) {
  const prices = points.map(({ price }) => price)
  // A history has a price.
  const baseline = chartBaseline(isIntraday, prices, previousClose) ?? 0
  return {
    baseline,
    isAgainstClose: isIntraday && baseline === previousClose,
    decimals: tickDecimals([...prices, baseline]),
    ...paddedDomain(prices, baseline),
  }
}
