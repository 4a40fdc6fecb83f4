import { summarizeFees } from '../../../engines/fundFees'
import { merLookupKey, resolveMer } from '../../../services/market/fundFees'
import type { RatesMap } from '../../exchangeRates/types'
import { isCashTicker } from '../cashTicker'
import type { Holding, TickerData } from '../types'
import { holdingValueCad, valuationOf } from '../valuation/valuation'

/** All holdings of one ticker. */
export interface FundRow {
  ticker: string
  name: string
  /** In Canadian dollars. */
  value: number
  /** A fee that the person entered. */
  merOverride: number | null
  /** Percent a year, from any source; null when it isn't known. */
  merPct: number | null
  /** Absent while nothing tells what it is. */
  isFund?: boolean
}

/** Codes of funds that are sold by banks and have no market price, such as RBF460. */
const FUND_CODE = /^[A-Z]{3}\d{3,5}$/

function isFund({ ticker, instrumentType }: TickerData): boolean | undefined {
  if (instrumentType === 'etf' || FUND_CODE.test(merLookupKey(ticker))) return true
  return instrumentType || isCashTicker(ticker) ? false : undefined
}

function fundRows(
  holdings: readonly Holding[],
  rates: RatesMap,
  fetched: ReadonlyMap<string, number>,
): FundRow[] {
  const byTicker = new Map<string, Omit<FundRow, 'merPct'>>()
  for (const holding of holdings) {
    const { ticker, name } = holding.tickerData
    const row = byTicker.get(ticker) ?? { ticker, name: name || ticker, value: 0, merOverride: null }
    byTicker.set(ticker, row)
    row.value += holdingValueCad(holding, rates)
    row.merOverride = holding.merOverride ?? row.merOverride
    row.isFund = isFund(holding.tickerData) ?? row.isFund
  }
  return [...byTicker.values()].map((row) => ({
    ...row,
    merPct: resolveMer(row.ticker, row.merOverride, fetched),
  }))
}

export function analyseFees(
  holdings: readonly Holding[],
  rates: RatesMap,
  fetched: ReadonlyMap<string, number>,
) {
  const rows = fundRows(holdings, rates, fetched)
  const summary = summarizeFees(rows)
  const largest = Math.max(0, ...rows.map(({ value }) => value))
  return {
    fundRows: rows,
    summary,
    /** Null for a portfolio that is worth nothing. */
    topHoldingWeightPct: summary.totalValue > 0 ? (largest / summary.totalValue) * 100 : null,
    /** Currencies whose holdings are left out, because they have no exchange rate. */
    unpricedCodes: valuationOf(holdings, rates).unpricedCodes,
  }
}

export type FeeAnalysis = ReturnType<typeof analyseFees>
