import papaparse from 'papaparse'

/** In the order in which a tie is settled: a comma can stand inside a French number or title. */
const DELIMITERS = [';', '\t', '|', ',']

/** The core of the reader: for a single line, all that stands around it takes ten times as long. */
const parsers = new Map(DELIMITERS.map((delimiter) => [delimiter, new papaparse.Parser({ delimiter })]))

export function readCells(line: string, delimiter: string): string[] {
  if (!line.includes('"')) return line.split(delimiter)
  const read = parsers.get(delimiter)?.parse(line, 0, false) as { data: string[][] } | undefined
  return read?.data[0] ?? []
}

/** The one that cuts a line into the most cells; a comma for a line that none of them cuts. */
export function detectDelimiter(line: string): string {
  const counts = DELIMITERS.map((delimiter) => readCells(line, delimiter).length)
  const most = Math.max(...counts)
  return (most > 1 && DELIMITERS[counts.indexOf(most)]) || ','
}

/** No name is longer; a broken line could fill the device's storage. */
const LONGEST_CELL = 500

/** A missing column reads as an empty cell. */
export const cellAt = (cells: readonly string[], index: number) =>
  cells[index]?.trim().slice(0, LONGEST_CELL) ?? ''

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
