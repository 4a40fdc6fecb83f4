import { parseCsvAmount, readCsvAmount, readCurrency } from './amounts'
import { cellAt, findColumn, has, is } from './cells'
import {
  ACCOUNT_TYPE_ALIASES,
  type CsvTable,
  type ImportRow,
  isCashRow,
  isSummaryRow,
  notPositive,
  readCashRow,
  SKIPPED,
  skippedRow,
  tickerForName,
} from './importRow'

/** The brokerages of the banks TD, RBC and BMO. */
export function parseTdRbcCsv({ header, lines, locale }: CsvTable): ImportRow[] {
  const columns = {
    symbol: findColumn(header, is('symbol', 'ticker')),
    quantity: findColumn(header, has('quantity')),
    marketValue: findColumn(header, has('market value')),
    bookCost: findColumn(header, has('book cost', 'total book')),
    averageCost: findColumn(header, has('average cost')),
    description: findColumn(header, has('description')),
    account: findColumn(header, is('account type', 'account')),
    currency: findColumn(header, is('currency')),
    securityType: findColumn(header, is('security type', 'type de titre')),
    unitPrice: findColumn(header, is('last price', 'market price', 'price')),
  }

  return lines.map(({ cells, sourceLine }) => {
    const text = (column: keyof typeof columns) => cellAt(cells, columns[column])
    const amount = (column: keyof typeof columns) => parseCsvAmount(text(column), locale)
    const symbol = text('symbol')
    const quantity = amount('quantity')
    const marketValue = amount('marketValue')
    const bookValue = columns.bookCost >= 0 ? amount('bookCost') : amount('averageCost') * quantity
    const accountLabel = text('account')
    const accountName = ACCOUNT_TYPE_ALIASES.get(accountLabel) || accountLabel || 'Standard'
    const bookCurrency = readCurrency(text('currency')) || undefined
    const currency = bookCurrency ?? 'CAD'
    const description = text('description')
    const row = { sourceLine, accountName, rawSymbol: symbol, currency }

    if (isSummaryRow({ symbol, quantity, accountLabel })) return skippedRow(row, SKIPPED.summary)
    const unitPrice = readCsvAmount(text('unitPrice'), locale) ?? undefined
    if (isCashRow({ symbol, securityType: text('securityType'), currency, unitPrice })) {
      return readCashRow({ sourceLine, accountName, symbol, marketValue, bookValue, description, currency })
    }
    if (quantity <= 0) return skippedRow(row, notPositive(quantity))
    return {
      ...row,
      ticker: symbol || tickerForName(description),
      quantity,
      description,
      isCurrencyNamed: bookCurrency !== undefined,
      bookValue: bookValue > 0 ? bookValue : undefined,
      bookCurrency,
      marketValue: marketValue > 0 ? marketValue : undefined,
    }
  })
}
