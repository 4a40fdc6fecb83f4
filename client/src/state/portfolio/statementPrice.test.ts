import { expect, test } from 'vitest'
import { holding, portfolio } from '../../../test/holdings'
import { reconcilePortfolios } from './merge/reconcile'
import { withPurchase } from './owner/addHolding'
import { applyQuotes } from './owner/applyQuotes'
import { portfolioSignature } from './signature'
import { mendHoldings } from './storedHoldings'
import type { Holding } from './types'

/** 100 shares worth $50 in all. On the market, the ticker belongs to another security, at $50 for each share. */
const statement = { ticker: 'ODD', price: 0.5, currency: 'CAD', country: 'Canada', sector: 'Unknown' }
const [odd] = withPurchase(
  [],
  { quote: statement, amount: 100, inShares: true, bookValue: 45, isPriceOfStatement: true },
  0,
) as [Holding]

/** The holding after it was stored, read again and priced by the market. */
function refreshed(held: Holding, price: number, currency = 'CAD') {
  const [stored = held] = mendHoldings(JSON.parse(JSON.stringify([held])))
  const quote = { ticker: 'ODD', price, currency, cachedAt: '2026-06-03T12:00:00Z' }
  const results = new Map([[held.id, { kind: 'quote' as const, quote }]])
  const rates = { CAD: 1, JPY: 0.01 }
  return applyQuotes([stored], results, { signedIn: true }, 0, rates).holdings[0] ?? held
}

test('a market price is refused until it is near the statement’s, and from then on any change is accepted', () => {
  expect(refreshed(refreshed(odd, 50), 5)).toEqual(odd)
  const near = refreshed(odd, 4)
  expect(near).toMatchObject({ totalValue: 400, bookValue: 45 })
  expect(refreshed(near, 50)).toMatchObject({ totalValue: 5000 })
  expect(refreshed(odd, 50, 'JPY')).toMatchObject({ totalValue: 5000, bookValue: 4500 })
  expect(refreshed(holding('ODD', 100), 5000)).toMatchObject({ totalValue: 500_000 })
})

test('a refused price that an older version has accepted is corrected', () => {
  const tickerData = { ...odd.tickerData, price: 50, previousClose: 49, cachedAt: '2026-06-03' }
  const taken = { ...odd, tickerData, totalValue: 5000 }
  expect(refreshed(taken, 50)).toMatchObject({ totalValue: 50, tickerData: { price: 0.5 } })
  expect(refreshed(taken, 50).tickerData).not.toHaveProperty('previousClose')
})

test('a purchase joins the row of its ticker only if both prices can belong to one security', () => {
  const after = (price: number) =>
    withPurchase([odd], { quote: { ...statement, price }, amount: 10, inShares: true }, 1)
  expect(after(0.6)).toMatchObject([{ shares: 110 }])
  expect(after(50)).toMatchObject([odd, { shares: 10, totalValue: 500 }])
})

test('another device learns of a statement that was imported again, but not of a market price that counts again', () => {
  const { statementPrice: _, ...before } = odd
  const meet = (here: Holding, there: Holding, agreed: Holding) => {
    const synced = { cloudId: 'c', lastSyncedSignature: portfolioSignature('a', [agreed]) }
    const collection = { portfolios: [portfolio('a', [here], synced)], activeId: 'a' }
    return reconcilePortfolios(collection, [{ id: 'c', name: 'a', holdings: [there], sync_enabled: true }], 0)
  }
  expect(meet(before, odd, before).state.portfolios[0]?.holdings).toEqual([odd])
  expect(meet(odd, before, before).pushIds).toEqual(['a'])
  expect(meet(refreshed(odd, 0.6), odd, odd)).toMatchObject({ pushIds: [], merges: [] })
})
