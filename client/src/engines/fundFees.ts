import { roundCents } from '../lib/roundCents'

// What funds cost. Amounts are in Canadian dollars; a MER is the percentage that a fund keeps each year.

export interface FeeRow {
  ticker: string
  value: number
  /** Null for a fund whose fee isn't known, and for anything that isn't a fund. */
  merPct: number | null
  /** Absent while nothing tells what it is. */
  isFund?: boolean
}

/** Funds without a known fee count as free. From this share of the portfolio on, that makes the average too low. */
const TOO_MUCH_UNKNOWN = 0.1

const countable = (amount: number) => (Number.isFinite(amount) && amount > 0 ? amount : 0)

export const annualFee = ({ value, merPct }: Pick<FeeRow, 'value' | 'merPct'>) =>
  merPct === null ? null : (value * merPct) / 100

export function summarizeFees(rows: readonly FeeRow[]) {
  let [total, feeBearing, fees] = [0, 0, 0]
  for (const { value, merPct } of rows) {
    const counted = countable(value)
    total += counted
    if (merPct === null) continue
    feeBearing += counted
    fees += (counted * merPct) / 100
  }
  const unknownFunds = rows.filter(({ isFund, merPct }) => isFund && merPct === null)
  const unknownValue = unknownFunds.reduce((sum, { value }) => sum + countable(value), 0)
  const hasNoFunds = total > 0 && rows.every(({ isFund, value }) => isFund === false || !countable(value))
  return {
    totalValue: roundCents(total),
    /** The value of the holdings whose fee is known. */
    feeBearingValue: roundCents(feeBearing),
    annualFee: roundCents(fees),
    /** The average over the whole portfolio, holdings without a fee included. */
    blendedMerPct: total > 0 ? Math.round((fees / total) * 1e6) / 1e4 : 0,
    /** Whether that average can be judged. Shares have no fee, so a portfolio without funds costs nothing. */
    isAverageKnown: (feeBearing > 0 || hasNoFunds) && unknownValue < total * TOO_MUCH_UNKNOWN,
    hasUnknownFund: unknownFunds.length > 0,
    unknownTickers: rows.filter(({ merPct }) => merPct === null).map(({ ticker }) => ticker),
  }
}

export type FeeSummary = ReturnType<typeof summarizeFees>

export interface FeeDragYear {
  year: number
  /** Without fees, and after them. */
  gross: number
  net: number
}

/** What an amount grows to with and without fees. They are taken off each year's growth. */
export function projectFeeDrag(value: number, merPct: number, growthPct: number, years: number) {
  const start = countable(value)
  const growth = Number.isFinite(growthPct) ? growthPct / 100 : 0
  const fee = Number.isFinite(merPct) ? merPct / 100 : 0
  const after = (factor: number, year: number) => roundCents(start * Math.max(0, factor) ** year)
  const series = Array.from(
    { length: Math.floor(countable(years)) + 1 },
    (_, year): FeeDragYear => ({
      year,
      gross: after(1 + growth, year),
      net: after(1 + growth - fee, year),
    }),
  )
  const { gross, net } = series.at(-1) ?? { gross: 0, net: 0 }
  return { dragTotal: roundCents(gross - net), series }
}
