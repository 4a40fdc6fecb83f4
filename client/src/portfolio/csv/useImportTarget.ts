import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import type { ImportTarget } from './runCsvImport'

/** The portfolio on the screen. */
export function useImportTarget(): ImportTarget {
  const { activePortfolioId, holdings, displayLiabilities, beginImport, priceViewer } = usePortfolio()
  const { ratesInUse, refetch } = useExchangeRate()
  return {
    portfolioId: activePortfolioId,
    holdings,
    liabilities: displayLiabilities,
    beginImport,
    ratesInUse,
    refetchRates: refetch,
    viewer: priceViewer,
  }
}
