// @vitest-environment jsdom
import { render } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { cash } from '../../../test/holdings'
import { PortfolioContext, type PortfolioContextValue } from '../../state/portfolio/portfolioContext'
import type { HoldingsTable } from '../table/tableStore'
import { useLastAdded } from './useLastAdded'

const table = { showAccount: vi.fn(), markChanged: vi.fn() } as unknown as HoldingsTable

function Panel() {
  useLastAdded(table)
  return null
}

test('the cash that was just typed is marked, and not that of a file above it', () => {
  const typed = cash(15_000, 'CAD', { id: 'typed' })
  const ofFile = cash(140, 'CAD', { id: 'file' })
  ofFile.tickerData = { ...ofFile.tickerData, country: 'Canada' }
  const pageWith = (lastAdded: PortfolioContextValue['lastAdded']) => (
    <PortfolioContext value={{ displayHoldings: [ofFile, typed], lastAdded } as PortfolioContextValue}>
      <Panel />
    </PortfolioContext>
  )
  const { ticker } = typed.tickerData
  render(pageWith(null)).rerender(pageWith({ ticker, accountName: 'Standard', currency: 'CAD', atMs: 1 }))
  expect(table.markChanged).toHaveBeenCalledExactlyOnceWith(['typed'])
})
