import { summarizeFees } from '../../../engines/fundFees'
import { resolveMer } from '../../../services/market/fundFees'
import type { RatesMap } from '../../exchangeRates/types'
import type { Holding } from '../types'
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
