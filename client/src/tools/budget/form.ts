import { BUDGET_GUIDELINES } from '../../data/calculatorDefaults'
import { isRecord } from '../../lib/record'
import {
  choice,
  entry,
  type FormField,
  type FormValues,
  nextRowId,
  parsed,
  type Row,
  type RowId,
  rows,
  yesNo,
} from '../kit/form/fields'

/** Percents as they were typed, by the id of a person. */
export type Splits = Readonly<Record<string, string>>

const readSplits = (stored: unknown): Splits | undefined => {
  const splits = typeof stored === 'string' ? parsed(stored) : stored
  if (!isRecord(splits)) return undefined
  const texts = Object.entries(splits).filter(([, share]) => ['string', 'number'].includes(typeof share))
  return Object.fromEntries(texts.map(([id, share]) => [id, String(share)]))
}

/** Six digits: lighter ones are made from it. */
const color = (initial: string): FormField<string> => ({
  initial,
  read: (stored) => (typeof stored === 'string' && /^#[0-9a-f]{6}$/i.test(stored) ? stored : undefined),
})

const number = (initial: number): FormField<number> => ({
  initial,
  read: (stored) => (typeof stored === 'number' && Number.isFinite(stored) ? stored : undefined),
})

export const PERSON_COLORS = ['#60a5fa', '#f472b6', '#4ade80', '#a78bfa'] as const
export const BUDGET_PERSON_NAMES = ['A', 'B', 'C', 'D'] as const
export const MAX_PEOPLE = 4

const INCOME_SOURCE = { label: entry(), amount: entry() }
export type IncomeSource = Row<typeof INCOME_SOURCE>

const PERSON = {
  name: entry(),
  color: color(PERSON_COLORS[0]),
  /** Dollars a month, as every amount here. */
  income: entry(),
  /** What the income consists of. Used only when there are at least two. */
  sources: rows(INCOME_SOURCE, [], 'value'),
}
export type BudgetPerson = Row<typeof PERSON>

export const DEFAULT_BUDGET_PERSON: BudgetPerson = {
  id: 1,
  name: BUDGET_PERSON_NAMES[0],
  color: PERSON_COLORS[0],
  income: '',
  sources: [],
}

const STARTER_LINES = [
  [1, 'Housing', 'budget.cat.housing', 'fixed'],
  [2, 'Groceries', 'budget.cat.groceries', 'fixed'],
  [3, 'Transport', 'budget.cat.transport', 'fixed'],
  [4, 'Utilities', 'budget.cat.utilities', 'fixed'],
  [5, 'Entertainment', 'budget.cat.entertainment', 'guiltfree'],
  [6, 'TFSA', 'budget.cat.tfsa', 'invest'],
  [7, 'RRSP', 'budget.cat.rrsp', 'invest'],
  [8, 'FHSA', 'budget.cat.fhsa', 'invest'],
  [9, 'Holiday', 'budget.cat.holiday', 'savings'],
  [10, 'Health', 'budget.cat.health', 'savings'],
  [11, 'Emergency', 'budget.cat.emergency', 'savings'],
] as const

type CategoryKey = (typeof STARTER_LINES)[number][2]

/** A line of spending. */
const CATEGORY = {
  name: entry(),
  /** Stands in the dictionary for the name, until the person writes their own. */
  nameKey: {
    ...choice<CategoryKey | ''>(['', ...STARTER_LINES.map(([, , key]) => key)], ''),
    write: (key: CategoryKey | '') => key || undefined,
  },
  amount: entry(),
  splits: { initial: {}, read: readSplits } as FormField<Splits>,
  sectionId: entry('fixed'),
  /** The line is shared by its own splits, not as the household shares the others. */
  own: yesNo(false, 'value'),
}
export type BudgetCategory = Row<typeof CATEGORY>

export const defaultBudgetCategories = (splits: Splits): BudgetCategory[] =>
  STARTER_LINES.map(([id, name, nameKey, sectionId]) => ({
    id,
    name,
    nameKey,
    amount: '',
    splits,
    sectionId,
    own: false,
  }))

const SECTION = {
  name: entry(),
  color: color('#3b82f6'),
  /** The usual share of the income, in percent. */
  targetMin: number(0),
  targetMax: number(100),
  collapsed: yesNo(false, 'value'),
}
export type BudgetSection = Row<typeof SECTION>

const starterSection = (
  id: string,
  name: string,
  hex: string,
  { min, max }: { min: number; max: number },
): BudgetSection => ({ id, name, color: hex, targetMin: min, targetMax: max, collapsed: true })

export const BUDGET_SECTIONS: readonly BudgetSection[] = [
  starterSection('fixed', 'Fixed Costs', '#3b82f6', BUDGET_GUIDELINES.fixedCosts),
  starterSection('invest', 'Investments', '#22c55e', BUDGET_GUIDELINES.investments),
  starterSection('savings', 'Savings Goals', '#f59e0b', BUDGET_GUIDELINES.savingsGoals),
  starterSection('guiltfree', 'Lifestyle', '#ec4899', BUDGET_GUIDELINES.guiltFreeSpend),
]

const people = rows(PERSON, [DEFAULT_BUDGET_PERSON])
const categories = rows(CATEGORY, defaultBudgetCategories({ [DEFAULT_BUDGET_PERSON.id]: '100' }))
const sections = rows(SECTION, BUDGET_SECTIONS)

const isEmptyList = (stored: unknown) => {
  const list = typeof stored === 'string' ? parsed(stored) : stored
  return Array.isArray(list) && list.length === 0
}

/** Lines from before there was a dictionary bear the English name itself. */
const keyOfName = (name: string) => STARTER_LINES.find(([, starter]) => starter === name)?.[2] ?? ''

export const SPLIT_RULES = ['equal', 'income', 'custom'] as const
export type SplitRule = (typeof SPLIT_RULES)[number]

export const BUDGET_FORM = {
  /** The first person's income. */
  income: entry(),
  people: {
    ...people,
    read(stored) {
      const list = people.read(stored)
      return list?.length ? list : undefined
    },
  } as typeof people,
  categories: {
    ...categories,
    read: (stored) =>
      categories.read(stored)?.map((line) => ({ ...line, nameKey: line.nameKey || keyOfName(line.name) })),
  } as typeof categories,
  /** Several people plan together. */
  multiMode: yesNo(false),
  sections: {
    ...sections,
    read(stored) {
      const list = sections.read(stored)
      if (!list?.length) return isEmptyList(stored) ? [] : undefined
      return list.map((section) =>
        section.id === 'guiltfree' && section.name === 'Guilt-Free Spending'
          ? { ...section, name: 'Lifestyle' }
          : section,
      )
    },
  } as typeof sections,
  splitRule: choice(SPLIT_RULES, 'equal'),
  customSplits: { initial: {}, read: readSplits, write: JSON.stringify } as FormField<Splits>,
}

export type BudgetValues = FormValues<typeof BUDGET_FORM>

/** What one action changes. */
export type BudgetChange = Partial<BudgetValues>

/** An id that nothing in the budget has. */
export const freshId = ({ people, categories }: Pick<BudgetValues, 'people' | 'categories'>): RowId =>
  nextRowId([
    ...people.flatMap(({ id, sources }) => [id, ...sources.map((source) => source.id)]),
    ...categories.map(({ id }) => id),
  ])
