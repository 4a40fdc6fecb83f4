import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { valueCad } from '../../state/portfolio/valuation/valuation'

/** The name of the portfolio that these amounts come from; null if there is no other one. */
export function useOpenPortfolioName(): string | null {
  const { portfolios, activePortfolioId } = usePortfolio()
  if (portfolios.length < 2) return null
  return portfolios.find(({ id }) => id === activePortfolioId)?.name ?? null
}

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
