import { parse } from 'papaparse'

/** In the order in which a tie is settled: a comma can stand inside a French number or title. */
const DELIMITERS = [';', '\t', '|', ',']

export function readCells(line: string, delimiter: string): string[] {
  // Most lines, ten times as fast.
  if (!line.includes('"')) return line.split(delimiter)
  const [cells = []] = parse<string[]>(line, { delimiter }).data
  return cells
}

/** The one that cuts a line into the most cells; a comma for a line that none of them cuts. */
export function detectDelimiter(line: string): string {
  const counts = DELIMITERS.map((delimiter) => readCells(line, delimiter).length)
  const most = Math.max(...counts)
  return (most > 1 && DELIMITERS[counts.indexOf(most)]) || ','
}

/** A missing column reads as an empty cell. */
export const cellAt = (cells: readonly string[], index: number) => cells[index]?.trim() ?? ''

type CellTest = (cell: string) => boolean
export const is =
  (...names: string[]): CellTest =>
  (cell) =>
    names.includes(cell)
export const has =
  (...names: string[]): CellTest =>
  (cell) =>
    names.some((name) => cell.includes(name))

/** The first column that the first test with a match finds; -1 without one. */
export function findColumn(header: readonly string[], ...tests: CellTest[]): number {
  for (const test of tests) {
    const column = header.findIndex(test)
    if (column >= 0) return column
  }
  return -1
}
