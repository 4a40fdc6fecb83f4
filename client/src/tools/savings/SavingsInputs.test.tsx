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
import { SharedProfileContext, useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { SavingsCalculator } from './SavingsCalculator'

beforeEach(() => setStorageIdentity({ kind: 'guest' }))

function Calculator({ names, province = '' }: { names: string[]; province?: string }) {
  const value = {
    holdings: [holding('AAPL', 100, {}, { price: 100, currency: 'USD' })],
    portfolios: names.map((name) => ({ id: name, name })),
    activePortfolioId: 'Mine',
  }
  return (
    <ExchangeRateContext value={{ rates: { CAD: 1, USD: 1.4 } } as unknown as ExchangeRateContextValue}>
      <PortfolioContext value={value as unknown as PortfolioContextValue}>
        <SharedProfileContext value={{ ...useSharedProfile(), province }}>
          <SavingsCalculator />
        </SharedProfileContext>
      </PortfolioContext>
    </ExchangeRateContext>
  )
}

test.each([
  [['Mine'], /Total portfolio · \$14,000/],
  [['Mine', 'Children'], /Mine · \$14,000/],
])('of the portfolios %j, the one that is open is offered', (names, label) => {
  render(<Calculator names={names} />, { wrapper: LanguageProvider })
  expect(screen.getByRole('button', { name: label })).toBeDefined()
})

test('somebody in Quebec reads about the inflation that the field holds', () => {
  render(<Calculator names={['Mine']} province="QC" />, { wrapper: LanguageProvider })
  const field = screen.getByLabelText<HTMLInputElement>(/inflation/i)
  expect(field.getAttribute('aria-description')).toContain(`${field.value}%`)
})
