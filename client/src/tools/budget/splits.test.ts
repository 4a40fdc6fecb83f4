import { expect, test } from 'vitest'
import { type BudgetPerson, DEFAULT_BUDGET_PERSON, type Splits } from './form'
import {
  equalSharePercents,
  incomeSharePercents,
  isSplitComplete,
  redistributeSplits,
  setTwoWaySplit,
} from './splits'
import { splitTotalText } from './texts'

const earning = (...incomes: string[]): BudgetPerson[] =>
  incomes.map((income, id) => ({ ...DEFAULT_BUDGET_PERSON, id, income }))

const splitsOf = (...shares: (string | number)[]): Splits =>
  Object.fromEntries(shares.map((share, id) => [id, String(share)]))

test('shares of a household', () => {
  expect(equalSharePercents(['0', '1', '2'])).toEqual(splitsOf(33, 33, 34))
  expect(incomeSharePercents(earning('3000', '1000', ''))).toEqual(splitsOf(75, 25, 0))
  expect(incomeSharePercents(earning('', ''))).toEqual(splitsOf(50, 50))
})

test.each([
  { before: [50, 30, 20], after: [63, 37] },
  { before: [40, 30, 20], after: [51, 39] },
  { before: [0, 0, 100], after: [50, 50] },
  { before: [60.5, '', 0], after: [60.5, 0] },
])('the third of $before leaves $after', ({ before, after }) => {
  expect(redistributeSplits(splitsOf(...before), '2', ['0', '1'])).toEqual(splitsOf(...after))
})

test.each([
  { typed: '70', people: [50, 50], result: ['70', '30'] },
  { typed: '120', people: [50, 50], result: ['100', '0'] },
  { typed: '', people: [50, 50], result: ['', '100'] },
  { typed: '33.3', people: [50, 50], result: ['33.3', '66.7'] },
  { typed: '40', people: [25, 25, 25, 25], result: ['40', '25', '25', '25'] },
])('“$typed” typed for the first of $people', ({ typed, people, result }) => {
  expect(setTwoWaySplit(splitsOf(...people), Object.keys(people), '0', typed)).toEqual(splitsOf(...result))
})

test('what is missing or too much is said', () => {
  expect(splitTotalText(115, 'en')).toBe('Total: 115% (15% over)')
  expect(splitTotalText(90, 'fr')).toBe('Total\u00a0: 90\u00a0% (il manque 10\u00a0%)')
  expect(splitTotalText(100, 'en')).toBe('Total: 100%')
  expect([99.5, 99.6, 100.5, 100.6].map(isSplitComplete)).toEqual([false, true, true, false])
})
