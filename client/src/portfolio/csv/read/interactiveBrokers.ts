import { parseCsvAmount, readCurrency } from './amounts'
import { cellAt, findColumn, has, is } from './cells'
import { type CsvTable, type ImportRow, isCashRow, SKIPPED, skippedRow } from './importRow'

const SECTION = 'Open Positions'

const isPartOfSection = (cells: readonly string[], kind: string) =>
  cellAt(cells, 0) === SECTION && cellAt(cells, 1) === kind

/** An activity statement: many sections in one file, of which one lists what is held. */
export function parseIbkrCsv({ lines, locale }: CsvTable): ImportRow[] {
  const headerLine = lines.find(({ cells }) => isPartOfSection(cells, 'Header'))
  if (!headerLine) return []
  const header = headerLine.cells.map((cell) => cell.trim().toLowerCase())
  const symbolColumn = findColumn(header, has('symbol'))
  const quantityColumn = findColumn(header, has('quantity'))
  if (symbolColumn < 0 || quantityColumn < 0) return []
  const costColumn = findColumn(header, has('cost basis'))
  const valueColumn = findColumn(header, is('value', 'mark value'))
  const currencyColumn = findColumn(header, has('currency'))
  const categoryColumn = findColumn(header, has('asset category'))
  const kindColumn = findColumn(header, is('datadiscriminator'))
  // A position can be followed by the purchases that it consists of: those must not be counted again.
  const isLot = (cells: readonly string[]) => cellAt(cells, kindColumn) === 'Lot'

  return lines
    .filter(({ cells }) => cells.length >= 4 && isPartOfSection(cells, 'Data') && !isLot(cells))
    .map(({ cells, sourceLine }) => {
      const symbol = cellAt(cells, symbolColumn)
      const quantity = parseCsvAmount(cellAt(cells, quantityColumn), locale)
      const currency = readCurrency(cellAt(cells, currencyColumn)) || 'USD'
      const category = cellAt(cells, categoryColumn)
      const row = { sourceLine, accountName: 'IBKR', rawSymbol: symbol, currency }
      if (!symbol || quantity <= 0) {
        return skippedRow(row, SKIPPED.incompletePosition)
      }
      if (category.toLowerCase().includes('forex')) return skippedRow(row, SKIPPED.forex)
      if (isCashRow({ symbol, securityType: category, currency })) {
        return skippedRow(row, SKIPPED.currency)
      }
      const cost = parseCsvAmount(cellAt(cells, costColumn), locale)
      const value = parseCsvAmount(cellAt(cells, valueColumn), locale)
      return {
        ...row,
        ticker: symbol,
        quantity,
        isCurrencyNamed: cellAt(cells, currencyColumn) !== '',
        ...(cost > 0 && currency === 'CAD' && { bookValue: cost, bookCurrency: currency }),
        ...(value > 0 && { marketValue: value }),
      }
    })
}
