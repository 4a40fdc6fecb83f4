import { chartBaseline, paddedDomain, tickDecimals } from '../../ui/chart/priceScale'
import type { PriceHistory } from './history'

/** How a history is drawn: a day against yesterday's close, a longer time against its first price. */
export function readPriceScale({ points, previousClose }: PriceHistory, isIntraday: boolean) {
  const prices = points.map(({ price }) => price)
  const baseline = chartBaseline(isIntraday, prices, previousClose)
  return {
    baseline,
    isAgainstClose: isIntraday && baseline !== null && baseline === previousClose,
    decimals: tickDecimals(baseline === null ? prices : [...prices, baseline]),
    ...paddedDomain(prices, baseline ?? Number.NaN),
  }
}
