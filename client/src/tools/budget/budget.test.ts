import { expect, test } from 'vitest'
import { initialValues, readValues, storedRecord } from '../kit/form/fields'
import { BUDGET_FORM, type BudgetChange, type BudgetValues } from './form'
import { addLine, isDebt, moveLine, setLine } from './lines'
import { addPerson, enterHousehold, followIncomes, removePerson, setPerson, setSplitRule } from './people'
import { migrateBudget, withStarterLines } from './restore'
import { budgetTotals, sectionShareText, spendingSegments, tintColor } from './totals'

type Action = (values: BudgetValues) => BudgetChange

/** Applies each action as the form does, together with the changes that follow from it. */
const after = (values: BudgetValues, ...actions: Action[]) =>
  actions.reduce((now, action) => {
    const changed = { ...now, ...action(now) }
    return { ...changed, ...followIncomes(changed) }
  }, values)

const EMPTY = initialValues(BUDGET_FORM)
const restored = (record: Record<string, unknown>) => readValues(BUDGET_FORM, migrateBudget(record), EMPTY)
const amounts =
  (...byLine: [id: number, amount: string][]): Action =>
  ({ categories }) => ({
    categories: categories.map((line) => ({
      ...line,
      amount: byLine.find(([id]) => id === line.id)?.[1] ?? '',
    })),
  })
const idAt = ({ people }: BudgetValues, place: number) => people[place]?.id ?? 0

function sharesIn(values: BudgetValues) {
  const totals = budgetTotals(values)
  const segments = spendingSegments(totals, {
    nameOf: ({ name }) => name,
    surplus: 'Surplus',
    surplusColor: '#fff',
    formatAmount: String,
    language: 'en',
  })
  return {
    bar: segments.map(({ label, shareText }) => `${label} ${shareText}`),
    sections: totals.sections.map((section) => sectionShareText(totals, section, segments, 'en')),
  }
}

test('with a surplus all shares add up, in a deficit each is that of the income', () => {
  const spends = after({ ...EMPTY, income: '5000' }, amounts([1, '3000'], [5, '1000'], [2, '-5'], [3, 'x']))
  expect(sharesIn(spends)).toEqual({
    bar: ['Fixed Costs 60%', 'Lifestyle 20%', 'Surplus 20%'],
    sections: ['60%', '0%', '0%', '20%'],
  })
  const short = { ...spends, income: '2000' }
  expect(budgetTotals(short)).toMatchObject({ total: 4000, surplus: -2000 })
  expect(sharesIn(short).sections).toEqual(['150%', '0%', '0%', '50%'])
  // In floating point, 0.1 and 0.2 are more than 0.3.
  expect(budgetTotals(after({ ...EMPTY, income: '0.3' }, amounts([1, '0.1'], [2, '0.2']))).surplus).toBe(0)
})

test('people come and go, and lines with shares of their own go on adding up', () => {
  const alone = after({ ...EMPTY, income: '4000' }, amounts([1, '1000']))
  const pair = after(alone, enterHousehold, (now) => setPerson(now, idAt(now, 1), { income: '2000' }))
  expect(budgetTotals(pair)).toMatchObject({ isShared: true, income: 6000 })
  expect(budgetTotals(pair).people.map(({ total }) => total)).toEqual([500, 500])

  const custom = after(
    pair,
    (now) => setSplitRule(now, 'custom'),
    (now) => setLine(now, 1, { own: true, splits: { [idAt(now, 0)]: '70', [idAt(now, 1)]: '30' } }),
    addPerson,
    addPerson,
    addPerson,
  )
  expect(custom.people.map(({ name }) => name)).toEqual(['A', 'B', 'C', 'D'])
  expect(new Set(custom.people.map(({ id }) => id)).size).toBe(4)
  expect(Object.values(custom.customSplits)).toEqual(expect.arrayContaining(['50', '50', '0', '0']))
  expect(budgetTotals(custom).people.map(({ total }) => total)).toEqual([700, 300, 0, 0])

  const without = after(custom, (now) => removePerson(now, idAt(now, 0)))
  expect(without.income).toBe('2000')
  expect(budgetTotals(without).people.map(({ total }) => total)).toEqual([1000, 0, 0])
  const last = after(
    without,
    (now) => removePerson(now, idAt(now, 2)),
    (now) => removePerson(now, idAt(now, 1)),
    (now) => removePerson(now, idAt(now, 0)),
  )
  expect(last).toMatchObject({ multiMode: false, people: [{ name: 'B' }] })
  expect(last.categories.every(({ own }) => !own)).toBe(true)
})

test('a line moves among those of its section', () => {
  const fixed = EMPTY.sections[0]
  const values = after(EMPTY, (now) => addLine(now, { id: 20, sectionId: 'fixed', name: 'Phone' }))
  const moved = fixed && after(values, (now) => moveLine(now, fixed, 4, 0))
  expect(moved?.categories.map(({ id }) => id)).toEqual([20, 1, 2, 3, 5, 6, 7, 8, 9, 10, 11, 4])
})

test('a budget comes back as it was stored', () => {
  const values = after(EMPTY, enterHousehold, amounts([1, '5']))
  expect(restored(JSON.parse(JSON.stringify(storedRecord(BUDGET_FORM, values))))).toEqual(values)
})

test('an older budget keeps what it says', () => {
  const old = restored({
    people: JSON.stringify([{ id: 1, name: 'Ana' }, null, { id: 2, name: 'Bo' }]),
    categories: JSON.stringify([
      { id: 5, name: 'Housing', amount: '900', splits: { 1: '50', 2: '50' } },
      { id: 6, name: 'Gym', amount: '50', splits: { 1: '70', 2: '30' } },
      { id: 7, name: 'Dog', amount: '50', splits: { 1: '70', 2: '30' }, own: false },
    ]),
    sections: [{ id: 'guiltfree', name: 'Guilt-Free Spending' }],
    multiMode: 'true',
    showIncomeStreams: 'true',
    incomeStreams: JSON.stringify([
      { id: 1, label: 'Job', amount: '3000' },
      { id: 2, label: 'Rent', amount: '500.5' },
    ]),
  })
  expect(old).toMatchObject({
    splitRule: 'equal',
    people: [{ name: 'Ana', sources: [{ label: 'Job' }, { label: 'Rent' }] }, { name: 'Bo' }],
    categories: [
      { nameKey: 'budget.cat.housing', own: false, sectionId: 'fixed' },
      { nameKey: '', own: true, splits: { 1: '70', 2: '30' } },
      { nameKey: '', own: false },
    ],
    sections: [{ name: 'Lifestyle' }],
  })
  expect(after(old, () => ({})).income).toBe('3500.5')

  // Sections without lines get theirs again, under numbers that are free.
  const lines = withStarterLines(old.categories, old.people)
  expect(lines).toHaveLength(10)
  expect(new Set(lines.map(({ id }) => id)).size).toBe(10)
})

test('a damaged budget opens', () => {
  const damaged = restored({ people: 'null', categories: '{', sections: '[null]', customSplits: '[]' })
  expect(damaged).toEqual(EMPTY)
  expect(restored({ people: [], sections: '[]' })).toMatchObject({ people: EMPTY.people, sections: [] })
})

test('lines are known by their words', () => {
  expect(['Loan interest', 'Paiement auto', 'Housing'].map(isDebt)).toEqual([true, true, false])
  expect([tintColor('#3b82f6', 0), tintColor('#3b82f6', 7)]).toEqual(['rgb(59,130,246)', 'rgb(122,170,249)'])
})
