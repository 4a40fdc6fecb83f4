import { clampYears } from '../kit/clampYears'

export interface SavingsInput {
  initial: number
  /** Paid in at the end of each month. */
  monthly: number
  ratePercent: number
  years: number
  inflationPercent: number
}

/** Whole dollars, for the table and the chart. */
export interface SavingsYear {
  year: number
  value: number
  contributed: number
  interest: number
  /** The balance in today's money. */
  real: number
}

export interface SavingsProjection {
  finalValue: number
  totalContributed: number
  totalGains: number
  inflationAdjusted: number
  rows: SavingsYear[]
}

/** The balance of an account, year by year; null without a number of years. */
export function projectSavings(input: SavingsInput): SavingsProjection | null {
  const { initial, monthly, ratePercent, inflationPercent } = input
  const years = clampYears(input.years, 100)
  if (years === 0) return null
  const monthlyRate = ratePercent / 100 / 12
  const inflation = Math.max(0, inflationPercent / 100)
  const inTodaysMoney = (amount: number, afterYears: number) => amount / (1 + inflation) ** afterYears

  let balance = initial
  let contributed = initial
  const rows: SavingsYear[] = []
  for (let month = 1; month <= years * 12; month++) {
    balance = balance * (1 + monthlyRate) + monthly
    contributed += monthly
    if (month % 12 !== 0) continue
    const year = month / 12
    rows.push({
      year,
      value: Math.round(balance),
      contributed: Math.round(contributed),
      interest: Math.round(balance - contributed),
      real: Math.round(inTodaysMoney(balance, year)),
    })
  }
  return {
    finalValue: balance,
    totalContributed: contributed,
    totalGains: balance - contributed,
    inflationAdjusted: inTodaysMoney(balance, years),
    rows,
  }
}
