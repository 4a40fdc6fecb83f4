import { clamp } from '../../lib/clamp'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { roundCents } from '../../lib/roundCents'
import { largestRemainderPercents } from '../kit/results/shares'
import type { BudgetPerson, BudgetValues, Splits } from './form'

// How the people of a household share what they spend.

export const idsOf = (people: readonly BudgetPerson[]) => people.map(({ id }) => String(id))

export const shareOf = (splits: Splits, id: string) => parseNumberOr(splits[id], 0)

const toSplits = (ids: readonly string[], textOf: (id: string, index: number) => string | number): Splits =>
  Object.fromEntries(ids.map((id, index) => [id, String(textOf(id, index))]))

/** Whole percents; the last one takes what is left. */
export function equalSharePercents(ids: readonly string[]): Splits {
  const share = Math.floor(100 / ids.length)
  return toSplits(ids, (_, index) => (index === ids.length - 1 ? 100 - share * index : share))
}

export const equalSplitsForPeople = (people: readonly BudgetPerson[]) => equalSharePercents(idsOf(people))

/** Whole percents. A person without an income pays nothing, unless nobody has one. */
export function incomeSharePercents(people: readonly BudgetPerson[]): Splits {
  const shares = largestRemainderPercents(
    people.map(({ id, income }) => ({ key: String(id), value: parseNumberOr(income, 0) })),
  )
  if (shares.length === 0) return equalSplitsForPeople(people)
  return toSplits(idsOf(people), (id) => shares.find(({ key }) => key === id)?.pct ?? 0)
}

/** How the household shares what it spends, by the chosen rule. */
export function splitShares({
  splitRule,
  people,
  customSplits,
}: Pick<BudgetValues, 'splitRule' | 'people' | 'customSplits'>): Splits {
  if (splitRule === 'custom') return toSplits(idsOf(people), (id) => customSplits[id] ?? 0)
  return splitRule === 'income' ? incomeSharePercents(people) : equalSplitsForPeople(people)
}

export const splitTotal = (splits: Splits, ids: readonly string[]) =>
  ids.reduce((sum, id) => sum + shareOf(splits, id), 0)

/** Rounded, since three equal shares may be typed as 33.3. */
export const isSplitComplete = (total: number) => Math.round(100 - total) === 0

/** With two people, the other one takes the rest. With more, it isn't clear who should. */
export function setTwoWaySplit(splits: Splits, ids: readonly string[], id: string, typed: string): Splits {
  const other = ids.length === 2 && ids.includes(id) ? ids.find((one) => one !== id) : undefined
  if (other === undefined) return { ...splits, [id]: typed }
  const value = Number.parseFloat(typed)
  const share = Number.isFinite(value) ? clamp(value, 0, 100) : 0
  const isOutside = Number.isFinite(value) && share !== value
  return { ...splits, [id]: isOutside ? String(share) : typed, [other]: String(roundCents(100 - share)) }
}

export const isEqualSplit = (splits: Splits, ids: readonly string[]) =>
  ids.length > 0 && ids.every((id) => Math.abs(Number.parseFloat(splits[id] ?? '') - 100 / ids.length) <= 1)

export const addZeroShare = (splits: Splits, id: string): Splits => ({ ...splits, [id]: '0' })

/**
 * Divides the share of a person who leaves among the others, in proportion to their shares. The total stays the same.
 */
export function redistributeSplits(splits: Splits, removed: string, staying: readonly string[]): Splits {
  const freed = shareOf(splits, removed)
  const shares = staying.map((id) => shareOf(splits, id))
  if (freed <= 0) return toSplits(staying, (_, index) => shares[index] ?? 0)
  const held = shares.reduce((sum, share) => sum + share, 0)
  const total = Math.round(held + freed)
  const exact = shares.map((share) => (held > 0 ? (share * total) / held : total / staying.length))
  const missing = total - exact.reduce((sum, share) => sum + Math.floor(share), 0)
  const lucky = exact
    .map((share, index) => ({ index, rest: share - Math.floor(share) }))
    .sort((a, b) => b.rest - a.rest || a.index - b.index)
    .slice(0, missing)
    .map(({ index }) => index)
  return toSplits(staying, (_, index) => Math.floor(exact[index] ?? 0) + (lucky.includes(index) ? 1 : 0))
}
