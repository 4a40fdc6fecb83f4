// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { holding } from '../../../test/holdings'
import { ACCEPT_ALL_CONSENT, writeConsentRecord } from '../../state/consent/consentRecord'
import {
  ExchangeRateContext,
  type ExchangeRateContextValue,
} from '../../state/exchangeRates/exchangeRateContext'
import { setStorageIdentity } from '../../state/identity/storageIdentity'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { PortfolioContext, type PortfolioContextValue } from '../../state/portfolio/portfolioContext'
import type { Holding } from '../../state/portfolio/types'
import { SharedProfileProvider } from '../../state/sharedProfile/SharedProfileProvider'
import { mergeSharedProfile } from '../../state/sharedProfile/storedProfile'
import { writeToolConfig } from '../../state/toolStorage/toolStorage'
import { NetWorthCalculator } from './NetWorthCalculator'

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
})

const open = (holdings: Holding[] = [], portfolios = [{ id: 'a', name: 'Mine' }]) =>
  render(
    <LanguageProvider>
      <SharedProfileProvider>
        <ExchangeRateContext value={{ rates: { CAD: 1, USD: 1.4 } } as unknown as ExchangeRateContextValue}>
          <PortfolioContext
            value={{ holdings, portfolios, activePortfolioId: 'a' } as unknown as PortfolioContextValue}
          >
            <NetWorthCalculator />
          </PortfolioContext>
        </ExchangeRateContext>
      </SharedProfileProvider>
    </LanguageProvider>,
  )
const field = (label: string) => screen.getByRole<HTMLInputElement>('textbox', { name: label })
const type = (label: string, value: string) => fireEvent.change(field(label), { target: { value } })
const figures = () =>
  Array.from(document.querySelectorAll('.metric-card'), (card) =>
    Array.from(card.children, (part) => part.textContent?.trim()).join(' '),
  )

test('the sum of both sides, and their ratio where something is owned', () => {
  open()
  expect(figures()).toEqual(['$0 Net Worth', '$0 Total Assets', '$0 Total Liabilities'])
  type('Car Loan', '5000')
  expect(figures()).toEqual(['-$5,000 Net Worth', '$0 Total Assets', '$5,000 Total Liabilities'])
  type('Car Loan', '')
  type('Real Estate', '200000')
  type('Mortgage', '150000')
  expect(figures()).toEqual([
    '$50,000 Net Worth',
    '$200,000 Total Assets',
    '$150,000 Total Liabilities',
    '75.0% Debt-to-asset ratio',
  ])
})

test('a row that is added after a restore is another one than those that came back', async () => {
  const row = (id: string, name: string, value: string) => ({ id, name, value })
  writeToolConfig('networth', {
    customAssets: JSON.stringify([row('1', 'Autres actifs', '1,500'), null, row('2', 'Boat', '500')]),
    customDebts: '[]',
  })
  // The chart is drawn after the figures.
  await act(async () => void open())
  const names = () => screen.getAllByLabelText<HTMLInputElement>('Name').map(({ value }) => value)
  expect(names()).toEqual(['Other Assets', 'Boat'])
  expect(figures()[0]).toBe('$2,000 Net Worth')
  await act(async () => fireEvent.click(screen.getAllByRole('button', { name: 'Add row' })[0] as HTMLElement))
  fireEvent.change(screen.getAllByLabelText('Name')[2] as HTMLElement, { target: { value: 'Piano' } })
  type('Piano', '3000')
  expect(names()).toEqual(['Other Assets', 'Boat', 'Piano'])
  expect(field('Boat').value).toBe('500')
  fireEvent.click(screen.getByRole('button', { name: 'Remove Piano' }))
  expect(names()).toEqual(['Other Assets', 'Boat'])
})

test('the portfolio is offered in Canadian dollars', () => {
  open([holding('AAPL', 100, {}, { price: 100, currency: 'USD' })])
  screen.getByText('$14,000')
  screen.getByText('Portfolio (use as Investments)')
  fireEvent.click(screen.getByRole('button', { name: 'Use' }))
  expect(field('Investments').value).toBe('14,000')
  expect(document.querySelector('.suggestion')?.getAttribute('data-gone')).toBe('true')
})

test('of several portfolios, the one that is offered is named', () => {
  open(
    [holding('XEQT', 100)],
    [
      { id: 'b', name: 'Children' },
      { id: 'a', name: 'Mine' },
    ],
  )
  screen.getByTitle('Mine — Portfolio (use as Investments)')
})

test.each([
  ['a first visit takes it', '12000', null, '12,000'],
  ['a saved form keeps its own', '12000', { cash: '' }, ''],
  ['nothing is nothing to take', '0', null, ''],
])('the emergency cash of the profile: %s', (_, emergencyCash, saved, cash) => {
  mergeSharedProfile({ emergencyCash })
  if (saved) writeToolConfig('networth', saved)
  open()
  expect(field('Cash & Savings').value).toBe(cash)
})

test('a name that begins like a default one isn’t translated while it is typed', () => {
  localStorage.setItem('language', 'fr')
  open()
  const name = () => screen.getAllByLabelText<HTMLInputElement>('Nom')[1] as HTMLInputElement
  expect(name().value).toBe('Autres dettes')
  for (const typed of ['Debt', 'Debt fund']) {
    fireEvent.change(name(), { target: { value: typed } })
    expect(name().value).toBe(typed)
  }
})
