import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import type { ImportTarget } from './runCsvImport'

/** The portfolio on the screen. */
export function useImportTarget(): ImportTarget {
  const { activePortfolioId, holdings, beginImport, priceViewer } = usePortfolio()
  const { rates } = useExchangeRate()
  return {
    portfolioId: activePortfolioId,
    holdings,
    beginImport,
    rates,
    viewer: priceViewer,
  }
}
