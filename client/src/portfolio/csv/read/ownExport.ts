import { unguardCell } from '../ownFormat'
import { parseCsvAmount, readCsvAmount } from './amounts'
import { cellAt, findColumn, is } from './cells'
import { type CsvTable, type ImportRow, SKIPPED, skippedRow } from './importRow'

/** Our own export: each row brings all that it takes to show it. */
export function parseOwnExport({ header, lines, locale }: CsvTable): ImportRow[] {
  const column = (name: string) => findColumn(header, is(name))
  const [account, ticker, name, sector, price, shares, dividendYield, costBasis, country, currency] = [
    'portfolio',
    'ticker',
    'name',
    'sector',
    'price',
    'shares',
    'yield',
    'costbasis',
    'country',
    'currency',
  ].map(column) as [number, number, number, number, number, number, number, number, number, number]

  return lines.map(({ cells, sourceLine }) => {
    const text = (index: number) => unguardCell(cellAt(cells, index))
    const symbol = text(ticker)
    const quantity = parseCsvAmount(cellAt(cells, shares), locale)
    const code = text(currency) || 'CAD'
    if (!symbol || quantity <= 0) {
      return skippedRow({ sourceLine, accountName: '', rawSymbol: symbol, currency: code }, SKIPPED.emptyRow)
    }
    const bookValue = readCsvAmount(cellAt(cells, costBasis), locale) ?? undefined
    return {
      sourceLine,
      accountName: text(account) || 'Standard',
      ticker: symbol,
      rawSymbol: symbol,
      quantity,
      ...(bookValue !== undefined && { bookValue }),
      description: text(name),
      currency: code,
      talvo: {
        name: text(name),
        price: parseCsvAmount(cellAt(cells, price), locale),
        sector: text(sector) || 'Unknown',
        country: text(country) || 'Unknown',
        currency: code,
        // The file has a share of 1.
        dividendYield: percentOf(parseCsvAmount(cellAt(cells, dividendYield), locale)),
      },
    }
  })
}

/** Without the dust of binary fractions: 0.0350 is 3.5, not 3.5000000000000004. */
const percentOf = (share: number) => Number((share * 100).toFixed(10))
