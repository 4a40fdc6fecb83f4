import { expect, test } from 'vitest'
import { cash, holding } from '../../../../test/holdings'
import { applyHoldingEdit } from '../holdingEdit'
import type { Holding } from '../types'
import { withPurchase } from './addHolding'

const added = (held: Holding, bookValue?: number, isAtQuotedPrice = false) => {
  const purchase = { quote: held.tickerData, amount: 50, inShares: true, bookValue, isAtQuotedPrice }
  return withPurchase([held], purchase, 0)?.[0]
}

test('shares from the form cost their price, if the others have a cost', () => {
  const cost = (bookValue?: number) => added(holding('XIC.TO', 5, { bookValue }), undefined, true)?.bookValue
  expect([cost(40), cost(), cost(0)]).toEqual([540, undefined, undefined])
})

test('shares that join some with a typed price are worth that price, too', () => {
  const ofFile = holding('XIC.TO', 1, {}, { sector: 'Unknown', country: 'Unknown', _mayBeListed: true })
  const purchase = { quote: holding('XIC.TO', 1).tickerData, amount: 1, inShares: true }
  const held = withPurchase([applyHoldingEdit(ofFile, 1, undefined, 7)], purchase, 0)
  expect(held).toMatchObject([{ shares: 2, totalValue: 14, tickerData: { price: 7 } }])
})

test.each([
  ['two deposits of one name', 'UNLISTED GIC 4%', 102, 3560],
  ['shares and others from a file without prices', 'OWN', 0, 3050],
])('%s keep the sum of their values', (_, ticker, firstPrice, total) => {
  const ofPrice = (price: number) => ({ sector: 'Unknown', country: 'Unknown', price })
  const first = holding(ticker, 5, {}, ofPrice(firstPrice))
  const { tickerData: quote } = holding(ticker, 10, {}, ofPrice(305))
  const held = withPurchase([first], { quote, amount: 10, inShares: true }, 0)
  expect(held).toMatchObject([{ shares: 15, totalValue: total }])
})

test.each([
  ['cash of a known cost', cash(100, 'USD', { bookValue: 90 }), undefined, 140],
  ['cash of an unknown cost', cash(100), undefined, undefined],
  ['cash whose file names its cost', cash(100, 'USD', { bookValue: 90 }), 45, 135],
  ['shares, with what they cost', holding('XIC.TO', 5, { bookValue: 40 }), 450, 490],
  ['shares for nobody knows how much', holding('XIC.TO', 5, { bookValue: 40 }), undefined, undefined],
])('%s: 50 more', (_, held, bookValue, cost) => {
  expect(added(held, bookValue)).toMatchObject({ shares: held.shares + 50 })
  expect(added(held, bookValue)?.bookValue).toBe(cost)
})

test.each([
  ['a file’s is imported beside what was typed', ['typed'], 'file', false, ['typed 100', 'file 50']],
  ['a file’s is imported into another file’s', ['typed', 'file'], 'file', false, ['typed 100', 'file 150']],
  ['a backup of typed cash is imported beside a file’s', ['file'], 'typed', false, ['file 100', 'typed 50']],
  ['somebody types a GIC beside a file’s', ['file'], 'typed', true, ['file 100', 'typed 50']],
  ['somebody types more cash', ['file', 'typed'], 'typed', true, ['file 100', 'typed 150']],
])('cash: %s', (_, origins, origin, isAtQuotedPrice, rows) => {
  const from = (name: string, amount: number) => {
    const typed = cash(amount, 'CAD', { id: name })
    return name === 'typed' ? typed : { ...typed, tickerData: { ...typed.tickerData, country: 'Canada' } }
  }
  const held = origins.map((name) => from(name, 100))
  const purchase = { quote: from(origin, 50).tickerData, amount: 50, inShares: true, isAtQuotedPrice }
  const isOfFile = (one: Holding) => one.tickerData.country === 'Canada'
  const next = withPurchase(held, purchase, 0)?.map(
    (one) => `${isOfFile(one) ? 'file' : 'typed'} ${one.shares}`,
  )
  expect(next).toEqual(rows)
})
