import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { accountOf } from '../../state/portfolio/holdingRules'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import type { ImportTarget } from './runCsvImport'

/** The portfolio on the screen. */
export function useImportTarget(): ImportTarget {
  const { activePortfolioId, holdings, beginImport, priceViewer } = usePortfolio()
  const { rates } = useExchangeRate()
  return {
    portfolioId: activePortfolioId,
    accounts: new Set(holdings.map(accountOf)),
    beginImport,
    rates,
    viewer: priceViewer,
  }
}
