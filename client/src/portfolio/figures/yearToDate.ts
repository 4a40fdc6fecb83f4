import { holdingCurrency, toCadOrZero } from '../../state/exchangeRates/rates'
import type { RatesMap } from '../../state/exchangeRates/types'
import { latestSession, sessionYear } from '../../state/portfolio/marketHours'
import type { Holding } from '../../state/portfolio/types'

export interface YearToDate {
  /** The year of the latest prices: until the first ones of January it is still last year. */
  year: number
  gainCad: number
  /** What the same holdings were worth in January; 0 when none has a January price. */
  baseCad: number
  pct: number | null
  /** How many holdings have a January price. */
  coverage: number
}

/** How far prices have moved since the first trading day of January. */
export function yearToDate(holdings: readonly Holding[], rates: RatesMap, nowMs: number): YearToDate {
  const timeOf = ({ tickerData }: Holding) => Date.parse(tickerData.cachedAt ?? '') || nowMs
  const yearOf = (holding: Holding) => sessionYear(timeOf(holding))
  // During the first session of a year, guests still see last year's close. It can't be compared with the new January.
  const isBeforeJanuary = (holding: Holding) =>
    holding.tickerData._isLastClose === true &&
    sessionYear(latestSession(timeOf(holding)).openedMs - 1) < yearOf(holding)
  const covered = holdings.filter(({ tickerData }) => (tickerData.yearOpenPrice ?? 0) > 0)
  const year = covered.length > 0 ? Math.max(...covered.map(yearOf)) : sessionYear(nowMs)
  // A holding without a new price since then says nothing about this year.
  const current = covered.filter((holding) => yearOf(holding) === year && !isBeforeJanuary(holding))
  let gainCad = 0
  let baseCad = 0
  for (const holding of current) {
    const { price, yearOpenPrice = 0 } = holding.tickerData
    const currency = holdingCurrency(holding)
    gainCad += toCadOrZero((price - yearOpenPrice) * holding.shares, currency, rates)
    baseCad += toCadOrZero(yearOpenPrice * holding.shares, currency, rates)
  }
  const pct = baseCad > 0 ? (gainCad / baseCad) * 100 : null
  return { year, gainCad, baseCad, pct, coverage: current.length }
}
