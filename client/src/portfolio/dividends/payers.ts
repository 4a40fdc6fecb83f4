import type { DividendPayer } from '../../engines/dividends'
import type { RatesMap } from '../../state/exchangeRates/types'
import type { Holding } from '../../state/portfolio/types'
import { holdingValueCad } from '../../state/portfolio/valuation/valuation'

const MONTHS_IN_YEAR = 12

/** The months of a quote come in any order, sometimes with a number that isn't a month. */
const readMonths = (months: readonly number[] = []) =>
  months
    .filter((month) => Number.isInteger(month) && month >= 0 && month < MONTHS_IN_YEAR)
    .sort((a, b) => a - b)

/** The holdings that pay, each ticker once, the largest dividends first. */
export function dividendPayers(holdings: readonly Holding[], rates: RatesMap): DividendPayer[] {
  const byTicker = new Map<string, DividendPayer & { inOwnCurrency: number }>()
  for (const holding of holdings) {
    const { ticker, dividendYield = 0, dividendMonths } = holding.tickerData
    if (!(dividendYield > 0)) continue
    const payer = byTicker.get(ticker)
    byTicker.set(ticker, {
      ticker,
      months: payer?.months ?? readMonths(dividendMonths),
      annualCad: (payer?.annualCad ?? 0) + (holdingValueCad(holding, rates) * dividendYield) / 100,
      inOwnCurrency: (payer?.inOwnCurrency ?? 0) + holding.totalValue * dividendYield,
    })
  }
  return [...byTicker.values()].sort((a, b) => b.inOwnCurrency - a.inOwnCurrency)
}
