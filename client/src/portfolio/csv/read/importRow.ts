import type { Bilingual } from '../../../lib/bilingual'
import type { Language } from '../../../lib/language'
import { cashTickerFor } from '../../../state/portfolio/cashTicker'
import type { TickerData } from '../../../state/portfolio/types'

/** What a parser reads: the lines from the header on, as cells. */
export interface CsvTable {
  /** Trimmed, in lower case. */
  header: readonly string[]
  lines: readonly CsvLine[]
  locale: Language
}

export interface CsvLine {
  cells: readonly string[]
  /** Its place among the lines of the file that aren't blank, from 1. */
  sourceLine: number
}

/** One line of a broker's file: left out (`skip`), a debt (`liability`), or a holding. */
export interface ImportRow {
  sourceLine: number
  accountName: string
  /** Empty unless the row is a holding. */
  ticker: string
  rawSymbol: string
  /** Shares, or units of money. */
  quantity: number
  /** What was paid in all. */
  bookValue?: number
  /** That of the book value, where the file tells it; else it is the security's own. */
  bookCurrency?: string
  marketValue?: number
  description?: string
  currency: string
  /** By the file. Else it is the usual one of such files. */
  isCurrencyNamed?: boolean
  /** The price on the statement. */
  csvUnitPrice?: number
  /** It stands in for that of the market, which is missing or far off. */
  isPriceOfStatement?: boolean
  /** Enough to add the row without asking for a price. */
  talvo?: Pick<TickerData, 'name' | 'price' | 'sector' | 'country' | 'currency' | 'dividendYield'>
  skip?: { reason: Bilingual }
  liability?: { accountName: string; amount: number; currency: string }
}

const CASH_SECURITY_TYPES = ['CURRENCY', 'CASH', 'DEVISE', 'LIQUIDITÉS', 'LIQUIDITES']
const SUMMARY_ROW_LABELS = [
  'TOTAL',
  'TOTALS',
  'GRAND TOTAL',
  'SUBTOTAL',
  'SUB-TOTAL',
  'SOMMAIRE',
  'TOTAL GÉNÉRAL',
  'TOTAL GENERAL',
  'SOUS-TOTAL',
]

/** Why a line was left out. */
export const SKIPPED = {
  emptyRow: { en: 'empty row', fr: 'ligne vide' },
  summary: { en: 'summary / footer row', fr: 'ligne de total ou pied de tableau' },
  emptyCash: {
    en: 'cash row with no market value (header/footer)',
    fr: 'liquidités sans valeur marchande (en-tête ou pied de tableau)',
  },
  crypto: { en: 'CRYPTO skipped', fr: 'CRYPTO ignoré' },
  incompletePosition: {
    en: 'IBKR Open Positions row missing symbol or quantity',
    fr: 'ligne Open Positions d’IBKR sans symbole ou sans quantité',
  },
  currency: { en: 'currency balance skipped', fr: 'solde en devise ignoré' },
  forex: { en: 'Forex position skipped', fr: 'position Forex ignorée' },
} satisfies Record<string, Bilingual>

/** Brokers write the names of accounts in the language of the person. */
export const ACCOUNT_TYPE_ALIASES: ReadonlyMap<string, string> = new Map([
  ['CELI', 'TFSA'],
  ['REER', 'RRSP'],
  ['REEE', 'RESP'],
  ['CELIAPP', 'FHSA'],
  ['RERI', 'LIRA'],
  ['NREG', 'Non-Registered'],
  ['Non enregistré', 'Non-Registered'],
])

const code = (text: string | undefined) => (text ?? '').trim().toUpperCase()

interface CashFacts {
  symbol?: string
  securityType?: string
  exchange?: string
  mic?: string
  currency?: string
  unitPrice?: number
}

export function isCashRow(row: CashFacts): boolean {
  if (CASH_SECURITY_TYPES.includes(code(row.securityType))) return true
  if (code(row.exchange) + code(row.mic) !== '') return false
  const symbol = code(row.symbol)
  const costsOne = row.unitPrice === undefined || !Number.isFinite(row.unitPrice) || row.unitPrice === 1
  if (costsOne && /^(CASH(\s.*)?)?$/s.test(symbol)) return true
  return /^[A-Z]{3}$/.test(symbol) && symbol === (code(row.currency) || 'CAD')
}

export const isSummaryRow = (row: { symbol: string; quantity: number; accountLabel: string }) =>
  SUMMARY_ROW_LABELS.includes(code(row.accountLabel)) || (row.symbol.trim() === '' && row.quantity === 0)

interface CashBalance {
  sourceLine: number
  accountName: string
  symbol: string
  /** Not 0; below it, the person owes the broker. */
  marketValue: number
  bookValue: number
  bookCurrency?: string
  description: string
  currency: string
}

/** Cash is held as units that cost 1. */
export function toCashImportRow(balance: CashBalance): ImportRow {
  const { sourceLine, accountName, symbol, marketValue, bookValue, bookCurrency } = balance
  const currency = code(balance.currency) || 'CAD'
  const name = balance.description || 'Cash'
  return {
    sourceLine,
    accountName,
    ticker: cashTickerFor(currency),
    rawSymbol: symbol || 'CASH',
    quantity: marketValue,
    marketValue,
    ...(bookValue > 0 ? { bookValue, bookCurrency } : { bookValue: marketValue }),
    description: name,
    currency,
    talvo: { name, price: 1, sector: 'Cash', country: 'Canada', currency, dividendYield: 0 },
  }
}

type RowStart = Pick<ImportRow, 'sourceLine' | 'accountName' | 'rawSymbol' | 'currency'>

export const skippedRow = (row: RowStart, reason: Bilingual): ImportRow => ({
  ...row,
  ticker: '',
  quantity: 0,
  skip: { reason },
})

/** What cash on a statement becomes: a balance, a debt, or nothing. */
export function readCashRow(balance: CashBalance): ImportRow {
  const { sourceLine, accountName, symbol: rawSymbol, marketValue, currency } = balance
  const row = { sourceLine, accountName, rawSymbol, currency }
  if (marketValue > 0) return toCashImportRow(balance)
  if (marketValue === 0) return skippedRow(row, SKIPPED.emptyCash)
  const liability = { accountName, amount: -marketValue, currency }
  return { ...row, ticker: '', quantity: 0, marketValue, liability }
}

/** A bond or a deposit may have no symbol. It still must not count as one with the next. */
export const tickerForName = (name: string) => `UNLISTED ${name}`.trim()

export const notPositive = (quantity: number): Bilingual => ({
  en: `quantity ${quantity} is not positive (header/footer row)`,
  fr: `la quantité ${String(quantity).replace('.', ',')} n’est pas positive (en-tête ou pied de tableau)`,
})
