import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import type { ImportTarget } from './runCsvImport'

/** The portfolio on the screen. */
export function useImportTarget(): ImportTarget {
  const { activePortfolioId, holdings, importHoldings, priceViewer } = usePortfolio()
  const { rates } = useExchangeRate()
  return {
    portfolioId: activePortfolioId,
    isEmpty: holdings.length === 0,
    importHoldings,
    rates,
    viewer: priceViewer,
  }
}
