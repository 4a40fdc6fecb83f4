import { parseNumberOr } from '../../lib/parseNumberOr'
import {
  BUDGET_PERSON_NAMES,
  type BudgetChange,
  type BudgetPerson,
  type BudgetValues,
  freshId,
  type IncomeSource,
  MAX_PEOPLE,
  PERSON_COLORS,
  type SplitRule,
} from './form'
import type { RowId } from '../kit/form/fields'
import {
  addZeroShare,
  equalSplitsForPeople,
  idsOf,
  redistributeSplits,
  setTwoWaySplit,
  splitShares,
} from './splits'

// What can be done to the people of a household and their incomes. Each function returns only what changes.

export const hasSources = ({ sources }: BudgetPerson) => sources.length > 1

/** Rounded to a millionth, so that 0.1 and 0.2 are 0.3. */
export const sumIncomeSources = (sources: readonly IncomeSource[]) =>
  Math.round(sources.reduce((sum, { amount }) => sum + parseNumberOr(amount, 0), 0) * 1e6) / 1e6

/** The income field is the first person's, and sources add up to an income. */
export function followIncomes({ income, people }: BudgetValues): BudgetChange {
  const summed = people.map((person) =>
    hasSources(person) ? { ...person, income: String(sumIncomeSources(person.sources)) } : person,
  )
  const [first, ...others] = summed
  if (!first) return {}
  const firstIncome = hasSources(first) ? first.income : income
  return { income: firstIncome, people: [{ ...first, income: firstIncome }, ...others] }
}

export const setPerson = (
  { people }: BudgetValues,
  id: RowId,
  changed: Partial<BudgetPerson>,
): BudgetChange => ({
  people: people.map((person) => (person.id === id ? { ...person, ...changed } : person)),
  ...(changed.income !== undefined && people[0]?.id === id && { income: changed.income }),
})

/** The name of a person who has none yet, by their place in the household. */
export const defaultName = (place: number) =>
  BUDGET_PERSON_NAMES[place] ?? String.fromCharCode('A'.charCodeAt(0) + place)

export function addPerson(values: BudgetValues): BudgetChange {
  const { people, categories, customSplits } = values
  if (people.length >= MAX_PEOPLE) return {}
  const id = freshId(values)
  const person: BudgetPerson = {
    id,
    name:
      BUDGET_PERSON_NAMES.find((name) => people.every((other) => other.name !== name)) ??
      defaultName(people.length),
    color:
      PERSON_COLORS.find((color) => people.every((other) => other.color !== color)) ??
      PERSON_COLORS[people.length % PERSON_COLORS.length] ??
      PERSON_COLORS[0],
    income: '',
    sources: [],
  }
  return {
    people: [...people, person],
    categories: categories.map((line) =>
      line.own ? { ...line, splits: addZeroShare(line.splits, String(id)) } : line,
    ),
    customSplits: addZeroShare(customSplits, String(id)),
  }
}

export const enterHousehold = (values: BudgetValues): BudgetChange => ({
  ...(values.people.length < 2 && addPerson(values)),
  multiMode: true,
})

export function removePerson(values: BudgetValues, id: RowId): BudgetChange {
  const { people, categories, customSplits } = values
  const staying = people.filter((person) => person.id !== id)
  const [first] = staying
  if (!first || staying.length === people.length) return {}
  const changed = { people: staying, income: people[0]?.id === id ? first.income : values.income }
  if (staying.length === 1) {
    const splits = equalSplitsForPeople(staying)
    const lines = categories.map((line) => ({ ...line, own: false, splits }))
    return { ...changed, multiMode: false, categories: lines }
  }
  const without = (splits: BudgetValues['customSplits']) =>
    redistributeSplits(splits, String(id), idsOf(staying))
  return {
    ...changed,
    categories: categories.map((line) => (line.own ? { ...line, splits: without(line.splits) } : line)),
    customSplits: without(customSplits),
  }
}

/** Splits an income into sources: the amount so far is the first of two. */
export function initialIncomeSources(amount: string, label: string, id: RowId): IncomeSource[] {
  return [
    { id, label, amount },
    { id: Number(id) + 1, label: '', amount: '' },
  ]
}

/** A single source that is left isn't kept: it is the income itself. */
export function removeIncomeSource(
  sources: readonly IncomeSource[],
  id: RowId,
): Pick<BudgetPerson, 'sources' | 'income'> {
  const staying = sources.filter((source) => source.id !== id)
  return staying.length > 1
    ? { sources: staying, income: String(sumIncomeSources(staying)) }
    : { sources: [], income: staying[0]?.amount ?? '' }
}

/** Custom shares begin with those of the former rule. */
export const setSplitRule = (values: BudgetValues, splitRule: SplitRule): BudgetChange => ({
  splitRule,
  ...(splitRule === 'custom' && values.splitRule !== 'custom' && { customSplits: splitShares(values) }),
})

export const setCustomShare = (
  { customSplits, people }: BudgetValues,
  id: string,
  typed: string,
): BudgetChange => ({ customSplits: setTwoWaySplit(customSplits, idsOf(people), id, typed) })
