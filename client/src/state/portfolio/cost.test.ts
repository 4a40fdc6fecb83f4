/*
 * Follows the cost of a holding through conversions between Canadian and US dollars: by a fresh
 * quote, by a purchase or an edit, through storage, and between two devices that sync. A converted
 * cost carries along what was paid in the original currency, and the tests check that this amount
 * survives later rates. The helpers chain the real modules, from `applyQuotes` or `withPurchase`
 * to `valuationOf` and `reconcilePortfolios`, so the cases also cover how these fit together.
 */
import { expect, test } from 'vitest'
import { holding, portfolio } from '../../../test/holdings'
import { reconcilePortfolios } from './merge/reconcile'
import { costIn } from './cost'
import { applyHoldingEdit, costAtAverage } from './holdingEdit'
import { withPurchase } from './owner/addHolding'
import { applyQuotes } from './owner/applyQuotes'
import { portfolioSignature } from './signature'
import { mendHoldings } from './storedHoldings'
import type { Holding } from './types'
import { valuationOf } from './valuation/valuation'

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
  // 5,000 CAD / 1.25 = 4,000 USD. A later rate leaves that alone, and a quote in CAD brings back
  // the 5,000 that were paid, not 4,000 × 1.5 = 6,000.
  const converted = refreshed(imported, 1.25)
  expect(converted).toMatchObject({ totalValue: 4000, bookValue: 4000, tickerData: { currency: 'USD' } })
  expect(refreshed(converted, 1.5)).toMatchObject({ bookValue: 4000 })
  expect(refreshed(converted, 1.5, 'CAD')).toMatchObject({ totalValue: 4000, bookValue: 5000 })
  // Without a rate the quote isn't applied at all: a price in USD beside a cost in CAD would give
  // a false gain.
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
  // The same 5,000 CAD became 4,000 USD here and 3,125 USD there, and both still count as what was
  // last agreed.
  const [here, there] = [refreshed(imported, 1.25), refreshed(imported, 1.6)]
  expect(meet(here, there)).toMatchObject({ merges: [], pushIds: [] })
  const bought = { ...there, shares: 200, bookValue: 7000 }
  expect(meet(here, bought)).toMatchObject({
    merges: [],
    state: { portfolios: [{ holdings: [{ shares: 200, bookValue: 7000 }] }] },
  })
  const other = holding('XIC.TO', 1)
  expect(meet(here, imported, [other]).state.portfolios[0]?.holdings).toEqual([here, other])
  // Now the purchase is on this device, so its version goes out.
  expect(meet(bought, here)).toMatchObject({ merges: [], pushIds: ['a'] })
})

const paidIn = (currency: string, amount = 1000) => costIn('USD', { amount, currency }, { CAD: 1, USD: 1.25 })
const apple = holding('AAPL', 10, paidIn('CAD'), { price: 100, currency: 'USD' })
const { tickerData: quote } = apple
const joined = (held: Holding, changes: object) =>
  withPurchase([held], { quote, amount: 1, inShares: true, ...changes }, 0, { CAD: 1, USD: 1.5 })?.[0] ?? held

// Lots join at a rate of 1.5: a share at 100 USD adds 150 CAD, and 80 USD add 120. In the fifth
// case 120 + 90 = 210; in the last, 4 of 10 shares keep 400 of the 1,000.
test.each([
  ['on later days', refreshed(apple, 1.3), 1000],
  [
    'with other shares that were bought by the form, at the rate of that day',
    joined(apple, { isAtQuotedPrice: true }),
    1150,
  ],
  ['with another lot of the file', joined(apple, paidIn('CAD', 90)), 1090],
  ['with a lot that was paid in US dollars', joined(apple, paidIn('USD', 80)), 1120],
  [
    'joined to shares that were paid in US dollars',
    joined({ ...apple, ...paidIn('USD', 80), convertedCost: undefined }, paidIn('CAD', 90)),
    210,
  ],
  ['when the same cost is entered again', applyHoldingEdit(apple, 10, apple.bookValue), 1000],
  [
    'for some of the shares, once the others are sold',
    applyHoldingEdit(apple, 4, costAtAverage(apple, 4)),
    400,
  ],
])('what was paid in Canadian dollars for US shares stays that amount: %s', (_, held, paid) => {
  // The 800 USD that `apple` cost would come to 960 and 1,280 CAD at these rates if they were
  // simply converted back.
  for (const usd of [1.2, 1.6]) {
    const { totalBookCad, totalValueCad, gainLossCad } = valuationOf([held], { CAD: 1, USD: usd })
    expect(totalBookCad).toBeCloseTo(paid, 9)
    expect(gainLossCad).toBeCloseTo(totalValueCad - paid, 9)
  }
  // Without a rate, neither the value nor the cost counts.
  expect(valuationOf([held], { CAD: 1 })).toMatchObject({ totalBookCad: 0, gainLossCad: 0 })
  // Another device takes the row over as it is, and reports no conflict.
  const here = portfolio('a', [apple], {
    cloudId: 'c',
    lastSyncedSignature: portfolioSignature('a', [apple]),
  })
  const row = { id: 'c', name: 'a', holdings: JSON.parse(JSON.stringify([held])), sync_enabled: true }
  const { state, merges, pushIds } = reconcilePortfolios({ portfolios: [here], activeId: 'a' }, [row], 0)
  expect([merges, pushIds]).toEqual([[], []])
  // `convertedCost` has to arrive with the row, or the other device would work out the cost in CAD
  // at its own rate.
  expect(state.portfolios[0]?.holdings[0]).toMatchObject({
    bookValue: held.bookValue,
    convertedCost: held.convertedCost,
  })
})
