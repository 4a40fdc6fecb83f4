import { holdingCurrency, toCadOrZero } from '../../state/exchangeRates/rates'
import type { RatesMap } from '../../state/exchangeRates/types'
import type { Holding } from '../../state/portfolio/types'

export interface YearToDate {
  gainCad: number
  /** What the same holdings were worth in January; 0 when none has a January price. */
  baseCad: number
  pct: number | null
  /** How many holdings have a January price. */
  coverage: number
}

/** How far prices have moved since the first trading day of January. */
export function yearToDate(holdings: readonly Holding[], rates: RatesMap): YearToDate {
  let gainCad = 0
  let baseCad = 0
  let coverage = 0
  for (const holding of holdings) {
    const { price, yearOpenPrice } = holding.tickerData
    if (typeof yearOpenPrice !== 'number' || !(yearOpenPrice > 0)) continue
    const currency = holdingCurrency(holding)
    gainCad += toCadOrZero((price - yearOpenPrice) * holding.shares, currency, rates)
    baseCad += toCadOrZero(yearOpenPrice * holding.shares, currency, rates)
    coverage += 1
  }
  return { gainCad, baseCad, pct: baseCad > 0 ? (gainCad / baseCad) * 100 : null, coverage }
}
