import { ExchangeRateProvider } from '../state/exchangeRates/ExchangeRateProvider'
import { SharedProfileProvider } from '../state/sharedProfile/SharedProfileProvider'
import { PortfolioProvider } from '../state/portfolio/owner/PortfolioProvider'
import { AppMain } from './views/AppMain'

/** The application itself, as opposed to the public pages, with everything that its views share. */
export const AppRoot = () => (
  <ExchangeRateProvider>
    <SharedProfileProvider>
      <PortfolioProvider>
        <AppMain />
      </PortfolioProvider>
    </SharedProfileProvider>
  </ExchangeRateProvider>
)
