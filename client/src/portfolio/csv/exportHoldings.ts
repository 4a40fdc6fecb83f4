import papaparse from 'papaparse'
import { guardCell } from '../../lib/guardCell'
import type { RatesMap } from '../../state/exchangeRates/types'
import { paidInCad } from '../../state/portfolio/cost'
import { accountOf, isCashHolding, isCashOfFile } from '../../state/portfolio/holdingRules'
import { isPricedByStatement } from '../../state/portfolio/statementPrice'
import { typedSharesOf } from '../../state/portfolio/typedShares'
import type { Holding } from '../../state/portfolio/types'
import type { ColumnSettings, SectionId } from '../columns/columnSettings'
import { type HoldingFigures, holdingFigures } from '../figures/holdingFigures'
import { CSV_EXPORT_HEADER } from './ownFormat'

export type ExportMode = 'visible' | 'all'

/** Writes every digit, and never "1e-7": a small number of shares must be the same when the file is imported. */
const PLAIN = new Intl.NumberFormat('en-US', { useGrouping: false, maximumFractionDigits: 20 })

/** A number is written as it is; a text is guarded against being read as a formula. */
type Cell = number | string

const plain = (value: number | undefined): Cell => (Number.isFinite(value) ? (value as number) : '')
const fixed = (value: number | null | undefined, decimals: number) =>
  Number.isFinite(value) ? (value as number).toFixed(decimals) : ''

function dividendFrequency(months: readonly number[] | undefined) {
  const count = months?.length ?? 0
  if (count === 0) return ''
  if (count >= 12) return 'Monthly'
  if (count >= 4) return 'Quarterly'
  return count >= 2 ? 'Semi-annual' : 'Annual'
}

type Getter = (holding: Holding, figures: HoldingFigures) => Cell

const EXPORT_FIELD_GETTERS = {
  price: ({ tickerData }) => plain(tickerData.price),
  shares: ({ shares }) => plain(shares),
  value: ({ totalValue }) => fixed(totalValue, 2),
  pnl: (_, { gain }) => fixed(gain, 2),
  weight: (_, { weight }) => fixed(weight, 2),
  costBasis: ({ bookValue }) => fixed(bookValue, 2),
  costPerShare: ({ bookValue, shares }) =>
    bookValue === undefined || shares <= 0 ? '' : fixed(bookValue / shares, 4),
  yield: ({ tickerData }) => fixed((tickerData.dividendYield ?? 0) / 100, 4),
  annualDiv: (_, { annualIncome }) => fixed(annualIncome, 2),
  divFrequency: ({ tickerData }) => dividendFrequency(tickerData.dividendMonths),
  country: ({ tickerData }) => tickerData.country ?? '',
  currency: ({ tickerData }) => tickerData.currency || 'CAD',
  pe: ({ tickerData }) => plain(tickerData.pe),
  weekRange52: ({ tickerData: { weekLow52, weekHigh52 } }) =>
    weekLow52 === undefined || weekHigh52 === undefined
      ? ''
      : `${PLAIN.format(weekLow52)} - ${PLAIN.format(weekHigh52)}`,
  beta: ({ tickerData }) => plain(tickerData.beta),
  marketCap: ({ tickerData }) => plain(tickerData.marketCap),
  eps: ({ tickerData }) => plain(tickerData.eps),
  priceToBook: ({ tickerData }) => plain(tickerData.priceToBook),
  roe: ({ tickerData }) => plain(tickerData.roe),
  debtToEquity: ({ tickerData }) => plain(tickerData.debtToEquity),
  sma50: ({ tickerData }) => plain(tickerData.sma50),
  sma200: ({ tickerData }) => plain(tickerData.sma200),
  costBasisCad: (holding) => fixed(paidInCad(holding), 2),
  statementPrice: (holding) => (isPricedByStatement(holding) ? plain(holding.statementPrice?.price) : ''),
  typedShares: (holding) => (isCashHolding(holding) ? '' : plain(typedSharesOf(holding))),
} satisfies Record<string, Getter>

type ExportField = keyof typeof EXPORT_FIELD_GETTERS

/**
 * Written only when a holding has the price of a statement: without this column, an import would give it the market's
 * price again, which was refused.
 */
const STATEMENT_PRICE = 'statementPrice' satisfies ExportField

/**
 * Written only when a holding in another currency was paid in Canadian dollars: without this column, an import would
 * convert its cost at the rate of the day.
 */
const COST_IN_CAD = 'costBasisCad' satisfies ExportField

/**
 * Written only when somebody typed a part of a holding's shares: without this column, an import would take all of them
 * for a file's, and the next file would remove them unsaid.
 */
const TYPED_SHARES = 'typedShares' satisfies ExportField

const isTypedInPart = ({ typedShares, ...holding }: Holding) =>
  typedShares !== undefined && typedSharesOf({ ...holding, typedShares }) !== typedSharesOf(holding)

const EXPORT_ALL_FIELDS = (Object.keys(EXPORT_FIELD_GETTERS) as ExportField[]).filter(
  (field) => field !== STATEMENT_PRICE && field !== COST_IN_CAD && field !== TYPED_SHARES,
)

const EXPORT_SECTION_FIELDS: Record<SectionId, ExportField[]> = {
  price: ['price', 'weekRange52'],
  shares: ['shares'],
  value: ['value', 'weight', 'pnl'],
  cost: ['costBasis', 'costPerShare'],
  income: ['yield', 'annualDiv', 'divFrequency'],
  fundamentals: [
    'country',
    'currency',
    'pe',
    'beta',
    'marketCap',
    'eps',
    'priceToBook',
    'roe',
    'debtToEquity',
    'sma50',
    'sma200',
  ],
}

/** Amounts need their currency: without it, US dollars would be imported as Canadian ones. */
const exportFields = (mode: ExportMode, { order, visibility }: ColumnSettings): ExportField[] => {
  if (mode === 'all') return [...EXPORT_ALL_FIELDS]
  const shown = order.filter((section) => visibility[section])
  return [...new Set([...shown.flatMap((section) => EXPORT_SECTION_FIELDS[section]), 'currency' as const])]
}

/** Each row stands on one line, since the import reads the file line by line. */
const writeCell = (cell: Cell) =>
  typeof cell === 'number' ? PLAIN.format(cell) : guardCell(cell.replace(/\s*[\r\n]+\s*/g, ' '))

interface ExportRequest {
  mode: ExportMode
  holdings: readonly Holding[]
  columns: ColumnSettings
  /** The total on the screen, so that the weights are the same there and in the file. */
  totalValueCad: number
  rates: RatesMap
}

/** The whole text of the file. */
export function holdingsCsv({ mode, holdings, columns, totalValueCad, rates }: ExportRequest): string {
  const fields = exportFields(mode, columns)
  // The value and the gain together tell the cost, too.
  const tellsCost = fields.includes('costBasis') || fields.includes('pnl')
  if (tellsCost && holdings.some((holding) => paidInCad(holding) !== undefined)) fields.push(COST_IN_CAD)
  if (holdings.some(isPricedByStatement)) fields.push(STATEMENT_PRICE)
  if (fields.includes('shares') && holdings.some(isTypedInPart)) fields.push(TYPED_SHARES)
  // It alone tells a file's cash from what somebody typed, and the next import treats the two differently.
  if (holdings.some(isCashOfFile) && !fields.includes('country')) fields.push('country')
  const data = holdings.map((holding) => {
    const figures = holdingFigures(holding, totalValueCad, rates)
    const { ticker, name = '', sector = '' } = holding.tickerData
    const cells = fields.map((field) => EXPORT_FIELD_GETTERS[field](holding, figures))
    return [accountOf(holding), ticker, name, sector, ...cells].map(writeCell)
  })
  const table = papaparse.unparse(
    { fields: ['Portfolio', 'Ticker', 'Name', 'Sector', ...fields], data },
    { newline: '\n' },
  )
  return `\ufeff${CSV_EXPORT_HEADER}\n${table}`
}

/** The date in UTC, so that the name is the same in all time zones. */
export const exportFileName = (now: Date) => `talvo-portfolio-${now.toISOString().slice(0, 10)}.csv`
