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
import { listedTicker } from './listedTicker'

/** TD names the market of a security instead of its currency. Funds have none. */
const MARKETS: ReadonlyMap<string, { exchange: string; currency: string }> = new Map([
  ['CA', { exchange: 'TSX', currency: 'CAD' }],
  ['US', { exchange: 'US', currency: 'USD' }],
])

/** The brokerages of the banks TD, RBC and BMO. */
export function parseTdRbcCsv({ header, lines, locale }: CsvTable): ImportRow[] {
  const columns = {
    symbol: findColumn(header, is('symbol', 'ticker')),
    quantity: findColumn(header, has('quantity')),
    marketValue: findColumn(header, has('market value')),
    bookCost: findColumn(header, has('book cost', 'total book')),
    averageCost: findColumn(header, has('average cost')),
    description: findColumn(header, has('description'), is('name')),
    account: findColumn(header, is('account type', 'account')),
    currency: findColumn(header, is('currency')),
    market: findColumn(header, is('market')),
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
    const market = MARKETS.get(text('market').toUpperCase())
    const accountLabel = text('account')
    const accountName = ACCOUNT_TYPE_ALIASES.get(accountLabel) || accountLabel || 'Standard'
    const bookCurrency = readCurrency(text('currency')) || market?.currency
    const currency = bookCurrency ?? 'CAD'
    const description = text('description')
    const row = { sourceLine, accountName, rawSymbol: symbol, currency }

    if (isSummaryRow({ symbol, quantity, accountLabel })) return skippedRow(row, SKIPPED.summary)
    const unitPrice = readCsvAmount(text('unitPrice'), locale) ?? undefined
    const exchange = market?.exchange
    if (isCashRow({ symbol, securityType: text('securityType'), exchange, currency, unitPrice })) {
      return readCashRow({ sourceLine, accountName, symbol, marketValue, bookValue, description, currency })
    }
    if (quantity <= 0) return skippedRow(row, notPositive(quantity))
    const ticker = exchange === 'TSX' ? listedTicker(symbol, exchange) : symbol
    return {
      ...row,
      ticker: symbol ? ticker : tickerForName(description),
      quantity,
      description,
      isCurrencyNamed: bookCurrency !== undefined,
      bookValue: bookValue > 0 ? bookValue : undefined,
      bookCurrency,
      marketValue: marketValue > 0 ? marketValue : undefined,
    }
  })
}
