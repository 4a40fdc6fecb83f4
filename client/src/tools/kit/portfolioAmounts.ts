import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { holdingCurrency, toCadOrZero } from '../../state/exchangeRates/rates'
import { usePortfolio } from '../../state/portfolio/portfolioContext'

/** What the active portfolio is worth in Canadian dollars, or the accounts whose name passes. */
export function usePortfolioAmount() {
  const { holdings } = usePortfolio()
  const { rates } = useExchangeRate()
  return (isWanted: (accountName: string) => boolean = () => true) =>
    holdings
      .filter(({ accountName }) => isWanted(accountName ?? ''))
      .reduce((sum, holding) => sum + toCadOrZero(holding.totalValue, holdingCurrency(holding), rates), 0)
}
