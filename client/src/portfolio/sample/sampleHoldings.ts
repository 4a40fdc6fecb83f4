import type { Bilingual } from '../../lib/bilingual'
import type { Language } from '../../lib/language'

// An invented portfolio, for a visitor who has none yet. Nothing in it is loaded from anywhere, and it never changes.

export const SAMPLE_AS_OF_DATE = '2026-09-01'

export type SampleAccount = 'tfsa' | 'rrsp' | 'taxable'

export const SAMPLE_ACCOUNTS: Record<SampleAccount, Bilingual> = {
  tfsa: { en: 'TFSA', fr: 'CELI' },
  rrsp: { en: 'RRSP', fr: 'REER' },
  taxable: { en: 'Non-registered', fr: 'Non enregistré' },
}

export interface SampleHolding {
  ticker: string
  name: Bilingual
  account: SampleAccount
  shares: number
  price: number
  previousClose: number
  isCash?: true
}

export const SAMPLE_HOLDINGS: readonly SampleHolding[] = [
  {
    ticker: 'VFV.TO',
    name: { en: 'Vanguard S&P 500 Index ETF', fr: 'FNB Vanguard S&P 500' },
    account: 'tfsa',
    shares: 100,
    price: 152.34,
    previousClose: 150.24,
  },
  {
    ticker: 'XEI.TO',
    name: { en: 'iShares Canadian High Dividend', fr: 'iShares dividendes élevés Canada' },
    account: 'tfsa',
    shares: 250,
    price: 24.66,
    previousClose: 24.73,
  },
  {
    ticker: 'XIC.TO',
    name: { en: 'iShares Core S&P/TSX Capped', fr: 'iShares S&P/TSX plafonné' },
    account: 'rrsp',
    shares: 300,
    price: 38.42,
    previousClose: 38.19,
  },
  {
    ticker: 'ZAG.TO',
    name: { en: 'BMO Aggregate Bond Index ETF', fr: 'FNB obligations totales BMO' },
    account: 'rrsp',
    shares: 400,
    price: 14.28,
    previousClose: 14.27,
  },
  {
    ticker: 'RY.TO',
    name: { en: 'Royal Bank of Canada', fr: 'Banque Royale du Canada' },
    account: 'taxable',
    shares: 40,
    price: 146.2,
    previousClose: 147.38,
  },
  {
    ticker: 'CASH',
    name: { en: 'Cash', fr: 'Liquidités' },
    account: 'taxable',
    shares: 1,
    price: 4200,
    previousClose: 4200,
    isCash: true,
  },
]

export const sampleValue = ({ shares, price }: SampleHolding) => shares * price
const dayChange = ({ shares, price, previousClose }: SampleHolding) => shares * (price - previousClose)
const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0)

export const sampleDayChangePct = ({ price, previousClose }: SampleHolding) =>
  previousClose > 0 ? ((price - previousClose) / previousClose) * 100 : null

export const sampleAccountRows = (account: SampleAccount) =>
  SAMPLE_HOLDINGS.filter((holding) => holding.account === account)

export const sampleAccountTotal = (account: SampleAccount) => sum(sampleAccountRows(account).map(sampleValue))

export function sampleTotals() {
  const total = sum(SAMPLE_HOLDINGS.map(sampleValue))
  const change = sum(SAMPLE_HOLDINGS.map(dayChange))
  const before = total - change
  return { total, dayChange: change, dayPct: before > 0 ? (change / before) * 100 : null }
}

/** In French the first of a month is "1er", which the browser's formatter doesn't write. */
export function formatSampleDate(date: string, language: Language): string {
  const [year, month, day] = date.split('-').map(Number)
  if (!year || !month || !day) return date
  const text = new Date(year, month - 1, day).toLocaleDateString(`${language}-CA`, {
    year: 'numeric',
    month: 'long',
    day: 'numeric',
  })
  return language === 'fr' && day === 1 ? text.replace(/^1\b/, '1er') : text
}
