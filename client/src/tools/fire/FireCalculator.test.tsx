// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, test, vi } from 'vitest'
import { onWindowEvent } from '../../services/windowEvents'
import { takeFireHandoff } from '../../state/fireHandoff/fireHandoff'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { loadTexts } from '../../state/language/loadedTexts'
import { PortfolioContext, type PortfolioContextValue } from '../../state/portfolio/portfolioContext'
import type { Holding, PortfolioSummary } from '../../state/portfolio/types'
import { FireCalculator } from './FireCalculator'

test('only a plan that reaches its target is on track, and goes on in the planner', async () => {
  await loadTexts('en', 'fire')
  render(
    <MemoryRouter>
      <LanguageProvider>
        <PortfolioContext
          value={{ holdings: [] as Holding[], portfolios: [] as PortfolioSummary[] } as PortfolioContextValue}
        >
          <FireCalculator />
        </PortfolioContext>
      </LanguageProvider>
    </MemoryRouter>,
  )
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
