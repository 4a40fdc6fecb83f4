import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { valueCad } from '../../state/portfolio/valuation/valuation'

/** What the active portfolio is worth in Canadian dollars, or the accounts whose name passes. */
export function usePortfolioAmount() {
  const { holdings } = usePortfolio()
  const { rates } = useExchangeRate()
  return (isWanted: (accountName: string) => boolean = () => true) =>
    valueCad(
      holdings.filter(({ accountName }) => isWanted(accountName ?? '')),
      rates,
    )
}
