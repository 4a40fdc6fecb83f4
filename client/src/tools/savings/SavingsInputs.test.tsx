// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { holding } from '../../../test/holdings'
import {
  ExchangeRateContext,
  type ExchangeRateContextValue,
} from '../../state/exchangeRates/exchangeRateContext'
import { setStorageIdentity } from '../../state/identity/storageIdentity'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { PortfolioContext, type PortfolioContextValue } from '../../state/portfolio/portfolioContext'
import { SavingsCalculator } from './SavingsCalculator'

beforeEach(() => setStorageIdentity({ kind: 'guest' }))

test.each([
  [['Mine'], /Total portfolio · \$14,000/],
  [['Mine', 'Children'], /Mine · \$14,000/],
])('of the portfolios %j, the one that is open is offered', (names, label) => {
  const value = {
    holdings: [holding('AAPL', 100, {}, { price: 100, currency: 'USD' })],
    portfolios: names.map((name) => ({ id: name, name })),
    activePortfolioId: 'Mine',
  }
  render(
    <LanguageProvider>
      <ExchangeRateContext value={{ rates: { CAD: 1, USD: 1.4 } } as unknown as ExchangeRateContextValue}>
        <PortfolioContext value={value as unknown as PortfolioContextValue}>
          <SavingsCalculator />
        </PortfolioContext>
      </ExchangeRateContext>
    </LanguageProvider>,
  )
  expect(screen.getByRole('button', { name: label })).toBeDefined()
})
