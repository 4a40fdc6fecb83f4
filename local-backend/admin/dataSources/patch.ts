/*
 * Writes a copy of a source's figures as text for the application's data: CSV for a matrix, lines
 * of TypeScript for the rest. patchOf makes the text and patchName its file name, and both tell
 * the two cases apart by whether there is a matrix. Neither changes a data file.
 */
import type { BracketWire } from '../../../client/src/data/wire/admin/dataSources'
import type { SourceDefinition } from './catalogue'
import { cellsOf, type Figures, type Scalars } from './figures'
import type { Snapshot } from './snapshots'

/** Writes a number as the application's data does: 58_523. */
const literal = (value: number) => {
  const [whole = '', decimals] = String(value).split('.')
  // Groups the whole part alone: 1234.5678 becomes 1_234.5678. The \B keeps an underscore from the
  // front of 253_414.
  return whole.replace(/\B(?=(\d{3})+$)/g, '_') + (decimals ? `.${decimals}` : '')
}

/**
 * The lower bounds are left out, as each equals the upper bound before it. A rate of 0.145 up to
 * 57375 becomes [14.5, 57_375], and the open last bracket gets the text in `above`.
 */
const bracketsCode = (brackets: readonly BracketWire[], above: string) =>
  `brackets(${brackets
    .map(({ max, rate }) => {
      // 0.205 × 100 is slightly more than 20.5 in binary fractions, so it is rounded.
      const percent = literal(Number((rate * 100).toFixed(6)))
      return `[${percent}, ${typeof max === 'number' ? literal(max) : above}]`
    })
    .join(', ')})`

function constant(name: string, value: Scalars[string]) {
  if (typeof value === 'number') return `export const ${name} = ${literal(value)}`
  const years = Object.entries(value).map(([year, figure]) => `  ${year}: ${literal(figure)},`)
  return `export const ${name}: Readonly<Record<number, number>> = {\n${years.join('\n')}\n}`
}

function codeOf({ fields, province }: SourceDefinition, figures: Exclude<Figures, { matrix: unknown }>) {
  if ('scalars' in figures) {
    return Object.entries(figures.scalars).map(([name, value]) => constant(name, value))
  }
  const [bpa, table] = fields.map(({ name }) => name)
  // A province gets single entries, each under a comment that names the constant it belongs in.
  // Without a province, both constants are written out whole.
  return province
    ? [
        `// In ${bpa}:\n  ${province}: ${literal(figures.bpa)},`,
        `// In ${table}:\n  ${province}: ${bracketsCode(figures.brackets, 'ABOVE')},`,
      ]
    : [
        `export const ${bpa} = ${literal(figures.bpa)}`,
        `export const ${table} = ${bracketsCode(figures.brackets, 'Number.POSITIVE_INFINITY')}`,
      ]
}

/** The file name of a patch. A table is a whole file of its own; other patches are lines for an existing one. */
export const patchName = ({ key, own, file }: SourceDefinition) =>
  'matrix' in own ? (file.split('/').at(-1) ?? key) : `${key}.raw.ts`

/** A copy in the format of the application's data, for anyone who updates that data. */
export function patchOf(source: SourceDefinition, { figures, at, by }: Snapshot): string {
  if ('matrix' in figures) {
    // Each value gets exactly one decimal: 160 becomes 160.0, and finer decimals are rounded.
    const rows = cellsOf(figures.matrix).map(({ region, category, year, value }) =>
      [region, category, year, value.toFixed(1)].join(','),
    )
    return `region,category,year,index\n${rows.join('\n')}\n`
  }
  return `// ${source.label}, copy of ${at.slice(0, 10)} (${by}).
// Official page: ${source.sourceUrl}
// These lines take the place of those with the same names in ${source.file}.

${codeOf(source, figures).join('\n')}
`
}
