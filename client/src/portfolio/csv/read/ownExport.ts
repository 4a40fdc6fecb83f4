import { unguardCell } from '../../../lib/guardCell'
import { currencyOfCashTicker, isCashTicker } from '../../../state/portfolio/cashTicker'
import { readCsvAmount, readCurrency } from './amounts'
import { cellAt, findColumn, is } from './cells'
import { type CsvTable, type ImportRow, SKIPPED, skippedRow } from './importRow'

/** Our own export: each row has everything that is needed to show it. */
export function parseOwnExport({ header, lines, locale }: CsvTable): ImportRow[] {
  const column = (name: string) => findColumn(header, is(name))
  const columns = {
    account: column('portfolio'),
    ticker: column('ticker'),
    name: column('name'),
    sector: column('sector'),
    price: column('price'),
    value: column('value'),
    gain: column('pnl'),
    shares: column('shares'),
    dividendYield: column('yield'),
    costBasis: column('costbasis'),
    costBasisCad: column('costbasiscad'),
    country: column('country'),
    currency: column('currency'),
    statementPrice: column('statementprice'),
    typedShares: column('typedshares'),
  }

  return lines.map(({ cells, sourceLine }) => {
    const text = (name: keyof typeof columns) => unguardCell(cellAt(cells, columns[name]))
    const amount = (name: keyof typeof columns) => readCsvAmount(text(name), locale)
    const symbol = text('ticker')
    const quantity = amount('shares') ?? 0
    const code = readCurrency(text('currency')) || currencyOfCashTicker(symbol) || 'CAD'
    if (!symbol || quantity <= 0) {
      return skippedRow({ sourceLine, accountName: '', rawSymbol: symbol, currency: code }, SKIPPED.emptyRow)
    }
    // Hidden columns aren't exported. Most of what they had can be worked out from the others.
    const [value, gain] = [amount('value'), amount('gain')]
    const priceOfValue = isCashTicker(symbol) ? 1 : (value ?? 0) / quantity
    const costOfGain = value !== null && gain !== null ? Number((value - gain).toFixed(2)) : null
    const bookValue = amount('costBasis') ?? costOfGain
    return {
      sourceLine,
      accountName: text('account') || 'Standard',
      ticker: symbol,
      rawSymbol: symbol,
      quantity,
      ...(bookValue !== null && { bookValue, paidInCad: amount('costBasisCad') ?? undefined }),
      description: text('name'),
      currency: code,
      isPriceOfStatement: amount('statementPrice') !== null,
      typedShares: amount('typedShares') ?? undefined,
      talvo: {
        name: text('name'),
        price: amount('price') ?? priceOfValue,
        sector: text('sector') || 'Unknown',
        country: text('country') || 'Unknown',
        currency: code,
        // The file has a fraction of 1.
        dividendYield: percentOf(amount('dividendYield') ?? 0),
      },
    }
  })
}

/** Without the rounding errors of binary fractions: 0.0350 is 3.5, not 3.5000000000000004. */
const percentOf = (share: number) => Number((share * 100).toFixed(10))
