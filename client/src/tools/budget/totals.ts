import type { Language } from '../../lib/language'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { roundCents } from '../../lib/roundCents'
import { formatShareText } from '../../lib/shareText'
import { type BreakdownSegment, toBreakdownSegments } from '../kit/results/shares'
import type { BudgetCategory, BudgetSection, BudgetValues } from './form'
import { effectiveSplit, linesOf } from './lines'
import { shareOf } from './splits'

export const amountOf = ({ amount }: Pick<BudgetCategory, 'amount'>) => parseNumberOr(amount, 0)

const sum = (lines: readonly BudgetCategory[]) => lines.reduce((total, line) => total + amountOf(line), 0)

export interface SectionTotal {
  section: BudgetSection
  /** Only lines with an amount. */
  lines: BudgetCategory[]
  total: number
}

/** All amounts are dollars a month. */
export function budgetTotals(values: BudgetValues) {
  const { people, sections, categories } = values
  const isShared = values.multiMode && people.length > 1
  const together = isShared ? people.reduce((total, person) => total + parseNumberOr(person.income, 0), 0) : 0
  const income = together > 0 ? together : parseNumberOr(values.income, 0)
  const lines = categories.filter((line) => amountOf(line) > 0)
  const total = sum(lines)
  return {
    isShared,
    income,
    total,
    /** Below 0 it is a deficit. `|| 0` turns -0 into 0, which would be shown with its minus. */
    surplus: roundCents(income - total) || 0,
    sections: sections.map((section): SectionTotal => {
      const own = linesOf(lines, section)
      return { section, lines: own, total: sum(own) }
    }),
    people: people.map((person) => {
      const parts = lines.map((line) => ({
        line,
        value: (amountOf(line) * shareOf(effectiveSplit(values, line), String(person.id))) / 100,
      }))
      return { person, parts, total: parts.reduce((all, { value }) => all + value, 0) }
    }),
  }
}

export type BudgetTotals = ReturnType<typeof budgetTotals>

interface SegmentWords {
  nameOf: (section: BudgetSection) => string
  surplus: string
  surplusColor: string
  formatAmount: (value: number) => string
  language: Language
}

/** Where the income goes: each section with spending, and what is left. */
export function spendingSegments(
  { sections, surplus }: BudgetTotals,
  words: SegmentWords,
): BreakdownSegment[] {
  const spent = sections.filter(({ total }) => total > 0)
  return toBreakdownSegments(
    [
      ...spent.map(({ section, total }) => ({
        label: words.nameOf(section),
        value: total,
        color: section.color,
      })),
      { label: words.surplus, value: surplus, color: words.surplusColor },
    ],
    words.formatAmount,
    words.language,
  )
}

/**
 * The text beside a section. With a surplus, all shares add up to 100%; in a deficit, each is the section's part of the
 * income.
 */
export function sectionShareText(
  { sections, income, surplus }: BudgetTotals,
  { section, total }: SectionTotal,
  segments: readonly BreakdownSegment[],
  language: Language,
): string {
  const place = sections.filter((one) => one.total > 0).findIndex((one) => one.section === section)
  const segment = income > 0 && surplus >= 0 ? segments[place] : undefined
  return place >= 0 && segment ? segment.shareText : formatShareText(total, income, language)
}

const TINTS = [0, 0.32, 0.56, 0.72, 0.82, 0.89]

/** The colour of a line: the first of a section has the section's own, the others are lighter. */
export function tintColor(hex: string, place: number): string {
  const step = TINTS[place % TINTS.length] ?? 0
  const channels = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16))
  return `rgb(${channels.map((channel) => Math.round(channel + (255 - channel) * step)).join(',')})`
}
