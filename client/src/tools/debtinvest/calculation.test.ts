import { expect, test } from 'vitest'
import type { DebtEntry } from '../../engines/debts/minimumPayments'
import {
  type ComparisonInput,
  chartPoints,
  compareDebtVsInvest,
  crossover,
  isHopeless,
  isTie,
  payoffBand,
  payoffPlace,
  yearsToShow,
} from './calculation'
import { TEXTS } from './texts'

const card: DebtEntry = {
  id: 1,
  name: 'Card',
  balance: 5_000,
  monthlyRate: 0.1999 / 12,
  minPayment: 0,
  type: 'credit_card',
  province: 'ON',
}
const car: DebtEntry = {
  id: 2,
  name: 'Car',
  balance: 15_000,
  monthlyRate: 0.065 / 12,
  minPayment: 300,
  type: 'loan',
}

const input: ComparisonInput = {
  debts: [card, car],
  monthlyBudget: 200,
  method: 'avalanche',
  returnPercent: 7,
  startPortfolio: 0,
  years: 20,
}
const compare = (changes: Partial<ComparisonInput> = {}) => {
  const comparison = compareDebtVsInvest({ ...input, ...changes })
  if (!comparison) throw new Error('no result')
  return comparison
}

test('debts first, or invest at once', () => {
  const { debtsFirst, plans, gain } = compare()
  expect([debtsFirst.finalNetWorth, plans.minimums.finalNetWorth, gain].map(Math.round)).toEqual([
    226_507, 206_007, 20_500,
  ])
  expect(TEXTS.en.span(plans.minimums.debtFreeMonth ?? 0)).toBe('41y 8m')
  expect(yearsToShow(compare())).toBe(52)
  expect(compareDebtVsInvest({ ...input, returnPercent: null })).toBeNull()
  expect(compareDebtVsInvest({ ...input, debts: [] })).toBeNull()
})

test('anyone who only pays the minimums is shown the better of the two orders', () => {
  const { plans, strategy, gain } = compare({ method: 'minimumOnly' })
  expect([Object.keys(plans).length, strategy]).toEqual([3, 'avalanche'])
  expect(gain).toBe(compare().gain)
  // With one debt both orders are the same plan.
  expect(compare({ method: 'minimumOnly', debts: [car] }).strategy).toBe('avalanche')
})

test.each([
  [0, 20, [0, 1, 2]],
  [150, 99, [0, 1, 2]],
  [2, 2, [0, 1, 2]],
  [1, 1, [1, 2, 3]],
])('a horizon of %s years shows %s', (years, shown, firstPlaces) => {
  const comparison = compare({ years })
  const points = chartPoints(comparison, 'netWorth')
  expect(comparison.years).toBe(shown)
  expect(points.slice(0, 3).map(({ t }) => t)).toEqual(firstPlaces)
  expect(points).toHaveLength(shown === 1 ? 12 : shown + 1)
})

test('the guides of the chart end with it', () => {
  const comparison = compare()
  const { debtsFirst, plans } = comparison
  expect([debtsFirst, plans.minimums].map((plan) => payoffPlace(plan, 20))).toEqual([3, null])
  expect(payoffBand(comparison)).toEqual([3, 20])
  expect(payoffBand(compare({ years: 2 }))).toBeNull()

  const points = [
    { t: 0, avalanche: -5, minimums: 0 },
    { t: 1, avalanche: 0, minimums: 3 },
    { t: 2, avalanche: 9, minimums: 0 },
  ]
  expect([crossover(points, 'avalanche'), crossover(points.slice(0, 2), 'avalanche')]).toEqual([1.3, null])
})

test('a debt that is never gone has no payoff to follow', () => {
  const line: DebtEntry = { ...card, type: 'line_of_credit' }
  const comparison = compare({ debts: [line], monthlyBudget: 0 })
  expect([comparison.plans.minimums.debtFreeMonth, yearsToShow(comparison)]).toEqual([null, null])
  expect(isHopeless(comparison)).toBe(false)
})

test('debts that outgrow every payment leave no winner, and no points that can’t be drawn', () => {
  const wild = compare({ debts: [{ ...car, monthlyRate: 9.99 / 12 }], years: 99 })
  expect(isHopeless(wild)).toBe(true)
  const points = chartPoints(wild, 'netWorth')
  expect(points.length).toBeGreaterThan(2)
  expect(points.flatMap(Object.values).every(Number.isSafeInteger)).toBe(true)
})

test('less than half a dollar is a tie', () => {
  expect([0, 0.4, -0.4, 0.5, -0.6].map(isTie)).toEqual([true, true, true, false, false])
})

test('months are written as years and months', () => {
  expect([27, 12, 5].map(TEXTS.en.span)).toEqual(['2y 3m', '1y', '5m'])
  expect([27, 12, 5].map(TEXTS.fr.span)).toEqual(['2 ans 3 mois', '1 an', '5 mois'])
})
