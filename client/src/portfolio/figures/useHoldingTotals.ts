import { useMemo } from 'react'
import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { holdingTotals } from './holdingTotals'

/** Of the holdings on the screen. */
export function useHoldingTotals() {
  const { displayHoldings } = usePortfolio()
  const { rates } = useExchangeRate()
  return useMemo(() => holdingTotals(displayHoldings, rates), [displayHoldings, rates])
}
