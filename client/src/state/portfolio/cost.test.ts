import { expect, test } from 'vitest'
import { holding, portfolio } from '../../../test/holdings'
import { reconcilePortfolios } from './merge/reconcile'
import { applyQuotes } from './owner/applyQuotes'
import { portfolioSignature } from './signature'
import { mendHoldings } from './storedHoldings'
import type { Holding } from './types'

const imported = holding('AAPL', 100, { bookValue: 5000 }, { price: 50 })

const refreshed = (held: Holding, usd?: number, currency = 'USD') => {
  const quote = { ticker: 'AAPL', price: 40, currency, cachedAt: '2026-06-03T12:00:00Z' }
  const results = new Map([[held.id, { kind: 'quote' as const, quote }]])
  const rates = usd === undefined ? undefined : { CAD: 1, USD: usd }
  const [next = held] = applyQuotes([held], results, { signedIn: true }, 0, rates).holdings
  // Stored and read again.
  return mendHoldings(JSON.parse(JSON.stringify([next])))[0] ?? held
}

test('a quote in another currency converts the cost, or waits for a rate', () => {
  const converted = refreshed(imported, 1.25)
  expect(converted).toMatchObject({ totalValue: 4000, bookValue: 4000, tickerData: { currency: 'USD' } })
  expect(refreshed(converted, 1.5)).toMatchObject({ bookValue: 4000 })
  expect(refreshed(converted, 1.5, 'CAD')).toMatchObject({ totalValue: 4000, bookValue: 5000 })
  expect(refreshed(imported)).toEqual(imported)
  expect(refreshed(holding('AAPL', 100), 1.25)).not.toHaveProperty('bookValue')
})

test('two devices that convert at different rates have changed nothing, until the person changes the cost', () => {
  const agreed = { cloudId: 'c', lastSyncedSignature: portfolioSignature('a', [imported]) }
  const meet = (here: Holding, there: Holding, added: Holding[] = []) =>
    reconcilePortfolios(
      { portfolios: [portfolio('a', [here], agreed)], activeId: 'a' },
      [{ id: 'c', name: 'a', holdings: [there, ...added], sync_enabled: true }],
      0,
    )
  const [here, there] = [refreshed(imported, 1.25), refreshed(imported, 1.6)]
  expect(meet(here, there)).toMatchObject({ merges: [], pushIds: [] })
  const bought = { ...there, shares: 200, bookValue: 7000 }
  expect(meet(here, bought)).toMatchObject({
    merges: [],
    state: { portfolios: [{ holdings: [{ shares: 200, bookValue: 7000 }] }] },
  })
  const other = holding('XIC.TO', 1)
  expect(meet(here, imported, [other]).state.portfolios[0]?.holdings).toEqual([here, other])
  expect(meet(bought, here)).toMatchObject({ merges: [], pushIds: ['a'] })
})
