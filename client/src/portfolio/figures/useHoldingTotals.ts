import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { valuationOf } from '../../state/portfolio/valuation/valuation'

/** The totals of the holdings on the screen. */
export function useHoldingTotals() {
  const { displayHoldings } = usePortfolio()
  const { rates } = useExchangeRate()
  return valuationOf(displayHoldings, rates)
}
