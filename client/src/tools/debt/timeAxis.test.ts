import { expect, test } from 'vitest'
import { simulateDebtPayoff } from './calculation'
import type { PaymentFrequency } from './list/debts'
import { placeDecimals, timeText, timeUnitFor } from './timeAxis'

test.each<[PaymentFrequency, number]>([
  ['weekly', 300],
  ['weekly', 1_000],
  ['biweekly', 400],
  ['monthly', 320],
  ['monthly', 150],
  ['yearly', 100],
])('every point of a payoff has a name of its own: paid %s, %d a month', (frequency, minPayment) => {
  const loan = { id: 1, name: 'Loan', balance: 10_000, monthlyRate: 0, minPayment }
  const payoff = simulateDebtPayoff({ debts: [loan], method: 'avalanche', extra: 0, frequency })
  const places = payoff?.points.map(({ t }) => t) ?? []
  const unit = timeUnitFor(places.at(-1) ?? 0)
  const decimals = placeDecimals(places, unit)
  expect(new Set(places.map((months) => timeText(months, unit, 'en', decimals))).size).toBe(places.length)
})

test('a label has no more decimals than it needs', () => {
  expect(placeDecimals([0, 6, 12, 30], 'years')).toBe(1)
  expect([timeText(3, 'years', 'fr', 2), timeText(6, 'years', 'fr', 2), timeText(30, 'years', 'en')]).toEqual(
    ['0,25', '0,5', '2.5'],
  )
})
