import { isRecord } from '../../lib/record'
import type { ToolRecord } from '../../state/toolStorage/toolStorage'
import { nextRowId, parsed } from '../kit/form/fields'
import { BUDGET_FORM, type BudgetCategory, type BudgetPerson, defaultBudgetCategories } from './form'
import { equalSplitsForPeople, idsOf, isEqualSplit } from './splits'

const listIn = (stored: unknown): unknown[] | undefined => {
  const list = typeof stored === 'string' ? parsed(stored) : stored
  return Array.isArray(list) ? list : undefined
}

/**
 * Once there was no rule for the household, and each line had shares of its own. Those with equal shares now follow the
 * rule.
 */
function migrateBudgetSplitRule(record: ToolRecord): ToolRecord {
  if (record.splitRule !== undefined) return record
  const ids = idsOf(BUDGET_FORM.people.read(record.people) ?? [])
  const lines = BUDGET_FORM.categories.read(record.categories)
  const stored = listIn(record.categories)?.filter(isRecord) ?? []
  const saysNo = (index: number) => [false, 'false'].includes(stored[index]?.own as string | boolean)
  return {
    ...record,
    splitRule: 'equal',
    ...(lines && {
      categories: lines.map((line, index) => ({
        ...line,
        own: line.own || (!saysNo(index) && ids.length > 1 && !isEqualSplit(line.splits, ids)),
      })),
    }),
  }
}

/** Once there was a single list of income sources. They were the first person's. */
function migrateBudgetIncomeStreams(record: ToolRecord): ToolRecord {
  const streams = listIn(record.incomeStreams)?.filter(isRecord) ?? []
  const [first, ...others] = listIn(record.people)?.filter(isRecord) ?? []
  const isShown = record.showIncomeStreams === true || record.showIncomeStreams === 'true'
  if (!isShown || streams.length < 2 || !first) return record
  return { ...record, people: [{ ...first, sources: streams }, ...others] }
}

/** Brings a stored budget into today's shape. */
export const migrateBudget = (record: ToolRecord) =>
  migrateBudgetIncomeStreams(migrateBudgetSplitRule(record))

/** A section without lines gets its first lines again. */
export function withStarterLines(
  lines: readonly BudgetCategory[],
  people: readonly BudgetPerson[],
): readonly BudgetCategory[] {
  const used = new Set(lines.map(({ sectionId }) => sectionId))
  const missing = defaultBudgetCategories(equalSplitsForPeople(people)).filter(
    ({ sectionId }) => !used.has(sectionId),
  )
  const all = [...lines]
  for (const line of missing) {
    const ids = all.map(({ id }) => id)
    // Lines of older budgets may bear the same numbers.
    all.push(ids.includes(line.id) ? { ...line, id: nextRowId(ids) } : line)
  }
  return all
}
