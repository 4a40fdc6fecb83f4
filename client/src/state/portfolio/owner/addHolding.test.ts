import { expect, test } from 'vitest'
import { cash, holding } from '../../../../test/holdings'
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
