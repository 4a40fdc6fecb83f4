import papaparse from 'papaparse'

/** The earliest one wins a tie. The comma comes last, since French numbers and titles can contain one. */
const DELIMITERS = [';', '\t', '|', ',']

/** Parsers are made once: the library's usual function takes ten times as long for a single line. */
const parsers = new Map(DELIMITERS.map((delimiter) => [delimiter, new papaparse.Parser({ delimiter })]))

export function readCells(line: string, delimiter: string): string[] {
  if (!line.includes('"')) return line.split(delimiter)
  const read = parsers.get(delimiter)?.parse(line, 0, false) as { data: string[][] } | undefined
  return read?.data[0] ?? []
}

/** The delimiter that cuts a line into the most cells; a comma if none of them cuts it. */
export function detectDelimiter(line: string): string {
  const counts = DELIMITERS.map((delimiter) => readCells(line, delimiter).length)
  const most = Math.max(...counts)
  return (most > 1 && DELIMITERS[counts.indexOf(most)]) || ','
}

/** No real cell is longer. A broken line could fill the device's storage. */
const LONGEST_CELL = 500

/** A missing column reads as an empty cell. */
export const cellAt = (cells: readonly string[], index: number) =>
  cells[index]?.trim().slice(0, LONGEST_CELL) ?? ''

export type CellTest = (cell: string) => boolean
export const is =
  (...names: string[]): CellTest =>
  (cell) =>
    names.includes(cell)
export const has =
  (...names: string[]): CellTest =>
  (cell) =>
    names.some((name) => cell.includes(name))

/** Tries the tests in turn, and returns the first column that matches; -1 if none does. */
export function findColumn(header: readonly string[], ...tests: CellTest[]): number {
  for (const test of tests) {
    const column = header.findIndex(test)
    if (column >= 0) return column
  }
  return -1
}
