import { moveItem } from '../../lib/moveItem'
import { nextRowId, type RowId } from '../kit/form/fields'
import type { BudgetCategory, BudgetChange, BudgetSection, BudgetValues } from './form'
import { equalSplitsForPeople, idsOf, setTwoWaySplit, splitShares } from './splits'

// What can be done to sections and their lines. Each gives what changes.

export const linesOf = (lines: readonly BudgetCategory[], section: BudgetSection) =>
  lines.filter(({ sectionId }) => sectionId === String(section.id))

/** Each person's share of a line. */
export const effectiveSplit = (values: BudgetValues, line: BudgetCategory) =>
  line.own ? line.splits : splitShares(values)

export const addLine = (
  { categories, people }: BudgetValues,
  line: Pick<BudgetCategory, 'id' | 'sectionId'> & Partial<BudgetCategory>,
): BudgetChange => ({
  categories: [
    ...categories,
    { name: '', nameKey: '', amount: '', splits: equalSplitsForPeople(people), own: false, ...line },
  ],
})

export const setLine = (
  { categories }: BudgetValues,
  id: RowId,
  changed: Partial<BudgetCategory>,
): BudgetChange => ({
  categories: categories.map((line) => (line.id === id ? { ...line, ...changed } : line)),
})

export const removeLine = ({ categories }: BudgetValues, id: RowId): BudgetChange => ({
  categories: categories.filter((line) => line.id !== id),
})

/** Lines of other sections keep their places in the list. */
export function moveLine(
  { categories }: BudgetValues,
  section: BudgetSection,
  from: number,
  to: number,
): BudgetChange {
  const moved = moveItem(linesOf(categories, section), from, to).values()
  return {
    categories: categories.map((line) =>
      line.sectionId === String(section.id) ? (moved.next().value ?? line) : line,
    ),
  }
}

/** Gives the line shares of its own, which begin as the ones that it had from the household. */
export const setLineShare = (
  values: BudgetValues,
  line: BudgetCategory,
  personId: string,
  typed: string,
): BudgetChange =>
  setLine(values, line.id, {
    own: true,
    splits: setTwoWaySplit(effectiveSplit(values, line), idsOf(values.people), personId, typed),
  })

const CUSTOM = 'custom_'

export function addSection(
  { sections }: BudgetValues,
  name: string,
  palette: readonly string[],
): BudgetChange {
  const number = nextRowId(sections.map(({ id }) => String(id).replace(CUSTOM, '')))
  const color = palette[sections.length % palette.length] ?? ''
  const section = { id: CUSTOM + number, name, color, targetMin: 0, targetMax: 100, collapsed: false }
  return { sections: [...sections, section] }
}

export const setSection = (
  { sections }: BudgetValues,
  id: RowId,
  changed: Partial<BudgetSection>,
): BudgetChange => ({
  sections: sections.map((section) => (section.id === id ? { ...section, ...changed } : section)),
})

export const removeSection = (
  { sections, categories }: BudgetValues,
  removed: BudgetSection,
): BudgetChange => ({
  sections: sections.filter(({ id }) => id !== removed.id),
  categories: categories.filter(({ sectionId }) => sectionId !== String(removed.id)),
})

/** Debts have a mark in the list. */
export const isDebt = (name: string) => /debt|dette|loan|prêt|payment|paiement/i.test(name)
