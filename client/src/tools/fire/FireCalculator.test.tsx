// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, expect, test, vi } from 'vitest'
import { onWindowEvent } from '../../services/windowEvents'
import { takeFireHandoff } from '../../state/fireHandoff/fireHandoff'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { loadTexts } from '../../state/language/loadedTexts'
import { PortfolioContext, type PortfolioContextValue } from '../../state/portfolio/portfolioContext'
import type { Holding, PortfolioSummary } from '../../state/portfolio/types'
import { SharedProfileContext, useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { FireCalculator } from './FireCalculator'

afterEach(() => void vi.useRealTimers())

function Calculator({ birthYear }: { birthYear: string }) {
  return (
    <SharedProfileContext value={{ ...useSharedProfile(), birthYear }}>
      <FireCalculator />
    </SharedProfileContext>
  )
}

async function open(birthYear = '') {
  await loadTexts('en', 'fire')
  render(
    <MemoryRouter>
      <LanguageProvider>
        <PortfolioContext
          value={{ holdings: [] as Holding[], portfolios: [] as PortfolioSummary[] } as PortfolioContextValue}
        >
          <Calculator birthYear={birthYear} />
        </PortfolioContext>
      </LanguageProvider>
    </MemoryRouter>,
  )
}

test('somebody who comes back in a new year to a page that stayed open is a year older', async () => {
  vi.useFakeTimers({ now: new Date('2026-12-30T12:00'), toFake: ['Date'] })
  await open('1956')
  screen.getByText(/^70 yrs/)
  vi.setSystemTime(new Date('2027-01-04T12:00'))
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  screen.getByText(/^71 yrs/)
})

test('only a plan that reaches its target is on track, and goes on in the planner', async () => {
  await open()
  const enter = (name: string, value: string) =>
    fireEvent.change(screen.getByLabelText(name), { target: { value } })
  screen.getByText(/Your annual spending sets the target/)
  enter('Current Portfolio', '1000')
  enter('Annual Expenses', '40000')
  screen.getByText('Not achievable')
  expect(screen.queryByRole('status', { name: /on track/ })).toBeNull()
  expect(screen.queryByRole('button', { name: /Drawdown Planner/ })).toBeNull()

  enter('Current Portfolio', '100000')
  enter('Monthly Savings', '2000')
  screen.getByText(/In 16 years/)
  screen.getByText(/supports your spending through age 100 if it earns 7% a year after inflation/)
  const opened = vi.fn()
  const stop = onWindowEvent('tools-open-tool', opened)
  fireEvent.click(screen.getByRole('button', { name: /Drawdown Planner/ }))
  stop()
  expect(opened).toHaveBeenCalledWith('drawdown')
  expect(takeFireHandoff()).toMatchObject({ portfolioAtRetirement: 1_000_000, retirementAge: 46 })
})
