import type {
  BracketWire,
  ChangedRowWire,
  SnapshotDiffWire,
  SourceShape,
  ValueRowWire,
} from '../../../client/src/data/wire/admin/dataSources'
import type { Language } from '../../../client/src/lib/language'
import { type Cell, cellsOf, type Figures, flatScalars } from './figures'

/** A larger jump from one year to the next is worth a second look. */
const USUAL_CHANGE = 0.25

/** Without the rounding errors of binary fractions. */
const difference = (from: number, to: number) => Number((to - from).toFixed(10))

interface Changes<T> {
  added: T[]
  changed: { from: T; to: T }[]
  removed: T[]
}

function compareMaps<T>(before: ReadonlyMap<string, T>, after: ReadonlyMap<string, T>): Changes<T> {
  const isSame = (a: T, b: T) => JSON.stringify(a) === JSON.stringify(b)
  return {
    added: Array.from(after).flatMap(([key, value]) => (before.has(key) ? [] : [value])),
    changed: Array.from(after).flatMap(([key, to]) => {
      const from = before.get(key)
      return from === undefined || isSame(from, to) ? [] : [{ from, to }]
    }),
    removed: Array.from(before).flatMap(([key, value]) => (after.has(key) ? [] : [value])),
  }
}

function diffOf(
  added: readonly ValueRowWire[],
  changed: readonly ChangedRowWire[],
  removed: readonly ValueRowWire[],
  flags: Omit<SnapshotDiffWire['summary'], 'addedCount' | 'changedCount' | 'removedCount'>,
): SnapshotDiffWire {
  const counts = { addedCount: added.length, changedCount: changed.length, removedCount: removed.length }
  return { summary: { ...counts, ...flags }, added, changed, removed }
}

function compareMatrices(before: readonly Cell[], after: readonly Cell[]) {
  const byPlace = (cells: readonly Cell[]) =>
    new Map(cells.map((cell) => [JSON.stringify([cell.region, cell.category, cell.year]), cell]))
  const { added, changed, removed } = compareMaps(byPlace(before), byPlace(after))
  const rows = changed.map(({ from, to: { value, ...place } }) => ({
    ...place,
    from: from.value,
    to: value,
    diff: difference(from.value, value),
  }))
  // Only additions are safe: figures of past years shouldn't change.
  return diffOf(added, rows, removed, { safe: rows.length + removed.length === 0 })
}

type Named = [key: string, value: number]

function compareScalars(before: ReadonlyMap<string, number>, after: ReadonlyMap<string, number>) {
  const named = (values: ReadonlyMap<string, number>) =>
    new Map(Array.from(values, ([key, value]): [string, Named] => [key, [key, value]]))
  const { added, changed, removed } = compareMaps(named(before), named(after))
  const valueRow = ([key, value]: Named) => ({ key, value })
  const isUsual = changed.every(
    ({ from: [, from], to: [, to] }) => Math.abs(to - from) <= Math.abs(from) * USUAL_CHANGE,
  )
  return diffOf(
    added.map(valueRow),
    changed.map(({ from: [key, from], to: [, to] }) => ({ key, from, to, delta: difference(from, to) })),
    removed.map(valueRow),
    { safe: isUsual && removed.length === 0 },
  )
}

type BracketFigures = Extract<Figures, { bpa: number }>

function compareBrackets(before: BracketFigures | null, after: BracketFigures) {
  const byIndex = (brackets: readonly BracketWire[]) =>
    new Map(brackets.map((bracket, index) => [String(index), { index, bracket }]))
  const { added, changed, removed } = compareMaps(byIndex(before?.brackets ?? []), byIndex(after.brackets))
  const isNewBpa = before !== null && before.bpa !== after.bpa
  const bpa = isNewBpa
    ? [{ key: 'bpa', from: before.bpa, to: after.bpa, delta: difference(before.bpa, after.bpa) }]
    : []
  const rateChanges = changed.some(({ from, to }) => from.bracket.rate !== to.bracket.rate)
  const bracketCountChanged = before !== null && added.length + removed.length > 0
  return diffOf(
    before ? added : [{ key: 'bpa', value: after.bpa }, ...added],
    [...bpa, ...changed.map(({ from, to }) => ({ index: to.index, from: from.bracket, to: to.bracket }))],
    removed,
    { safe: !rateChanges && !bracketCountChanged, rateChanges, bracketCountChanged },
  )
}

/** A figure that the application keeps by hand: there is nothing to add or to remove. */
function compareWatched(expected: number | undefined, scraped: number | undefined) {
  const isSame = expected === undefined || scraped === undefined || expected === scraped
  const changed = isSame ? [] : [{ from: expected, to: scraped }]
  return { ...diffOf([], changed, [], { safe: isSame }), extras: { scraped, expected } }
}

/** Compares a copy with the approved one. Both come from the same source, so they hold the same kind of figures. */
export function compareFigures(shape: SourceShape, before: Figures | null, after: Figures): SnapshotDiffWire {
  if ('matrix' in after) {
    return compareMatrices(before && 'matrix' in before ? cellsOf(before.matrix) : [], cellsOf(after.matrix))
  }
  if ('bpa' in after) return compareBrackets(before && 'bpa' in before ? before : null, after)
  const from = flatScalars(before && 'scalars' in before ? before.scalars : {})
  const to = flatScalars(after.scalars)
  return shape === 'watched'
    ? compareWatched(from.values().next().value, to.values().next().value)
    : compareScalars(from, to)
}

export const isUnchanged = ({ summary }: SnapshotDiffWire) =>
  summary.addedCount + summary.changedCount + summary.removedCount === 0

const COUNTS = [
  ['changedCount', { en: 'changed', fr: 'modifié' }],
  ['addedCount', { en: 'added', fr: 'ajouté' }],
  ['removedCount', { en: 'removed', fr: 'supprimé' }],
] as const

/** "2 changed, 1 added". The panel shows it in English. */
export function summarize({ summary }: SnapshotDiffWire, language: Language = 'en'): string {
  const parts = COUNTS.flatMap(([key, word]) => {
    const count = summary[key]
    const plural = language === 'fr' && count > 1 ? 's' : ''
    return count > 0 ? [`${count} ${word[language]}${plural}`] : []
  })
  return parts.join(', ') || { en: 'No changes', fr: 'Aucun changement' }[language]
}
