import type { BracketWire, MatrixWire } from '../../../client/src/data/wire/admin/dataSources'

/** Figures by name. Some of them have a value for each year. */
export type Scalars = Readonly<Record<string, number | Readonly<Record<string, number>>>>

/** The content of one copy of a source. */
export type Figures =
  | { scalars: Scalars }
  /** The basic personal amount and the brackets of one tax. */
  | { bpa: number; brackets: readonly BracketWire[] }
  | { matrix: MatrixWire }

/** Each figure under a name of its own: "CPP_RATE", "TFSA_ANNUAL_LIMITS.2026". */
export function flatScalars(scalars: Scalars): Map<string, number> {
  return new Map(
    Object.entries(scalars).flatMap(([name, value]): [string, number][] =>
      typeof value === 'number'
        ? [[name, value]]
        : Object.entries(value).map(([year, figure]) => [`${name}.${year}`, figure]),
    ),
  )
}

export interface Cell {
  region: string
  category: string
  year: number
  value: number
}

export const cellsOf = (matrix: MatrixWire): Cell[] =>
  Object.entries(matrix).flatMap(([region, categories]) =>
    Object.entries(categories).flatMap(([category, years]) =>
      Object.entries(years).map(([year, value]) => ({ region, category, year: Number(year), value })),
    ),
  )

export function countOf(figures: Figures): number {
  if ('scalars' in figures) return flatScalars(figures.scalars).size
  return 'matrix' in figures ? cellsOf(figures.matrix).length : figures.brackets.length + 1
}

/** The latest year of the figures; null if none are kept by year. */
export function latestYearOf(figures: Figures): number | null {
  const years =
    'scalars' in figures
      ? Array.from(flatScalars(figures.scalars).keys(), (name) => Number(name.split('.')[1])).filter(
          Number.isFinite,
        )
      : 'matrix' in figures
        ? cellsOf(figures.matrix).map(({ year }) => year)
        : []
  return years.length > 0 ? years.reduce((latest, year) => Math.max(latest, year)) : null
}
