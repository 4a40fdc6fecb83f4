import type { MatrixWire } from '../../../data/wire/admin/dataSources'
import type { Language } from '../../../lib/language'
import { createReader, type Problem } from './problems'

/** What is typed for the chosen year, by region and category. */
export type MatrixCells = Readonly<Record<string, Readonly<Record<string, string>>>>

export const matrixCellName = (region: string, category: string) => `${region}, ${category}`

export const regionsOf = (matrix: MatrixWire) => Object.keys(matrix).toSorted()

/** The categories that at least one region has. */
export const categoriesOf = (matrix: MatrixWire) =>
  [...new Set(Object.values(matrix).flatMap((row) => Object.keys(row)))].toSorted()

/** The whole table with the figures of one more year. With a problem nothing is to be sent. */
export function fillMatrix(
  matrix: MatrixWire,
  cells: MatrixCells,
  year: number,
  language: Language,
): { matrix: MatrixWire; problems: readonly Problem[] } {
  const reader = createReader(language)
  const rows = Object.entries(matrix).map(([region, row]) => {
    const filled = Object.entries(row).map(([category, byYear]) => {
      const typed = cells[region]?.[category] ?? ''
      if (typed.trim() === '') return [category, byYear] as const
      const name = matrixCellName(region, category)
      return [category, { ...byYear, [year]: reader.number(typed, name, name) }] as const
    })
    return [region, Object.fromEntries(filled)] as const
  })
  return { matrix: Object.fromEntries(rows), problems: reader.problems }
}
