import { clamp } from '../lib/clamp'

export const PAYMENTS_PER_YEAR = { weekly: 52, biweekly: 26, monthly: 12, annually: 1 }
export type PaymentFrequency = keyof typeof PAYMENTS_PER_YEAR

export const YEARS = { least: 1, most: 100, usual: 30 }
export const MOST_APPRECIATION_PERCENT = 30
const BENCHMARK_GROWTH = 0.1

export interface PortfolioProjectionInput {
  valueCad: number
  /** The dividends of all holdings together in a year. */
  dividendsCad: number
  appreciationPercent: number
  /** The amount of each payment; an amount below 0 counts as 0. */
  contribution: number
  frequency: PaymentFrequency
  /** Without a number above 0, the usual horizon applies. */
  years: number
  startYear: number
}

/** Whole dollars at the end of a year; the first entry is today. */
export interface ProjectedYear {
  year: number
  /** The portfolio if dividends are spent. */
  noDrip: number
  /** The portfolio if dividends buy more of the same holdings. */
  drip: number
  invested: number
  benchmark: number
}

/** How holdings grow if nothing about them changes. Contributions are added at the end of each year. */
export function projectPortfolio(input: PortfolioProjectionInput): ProjectedYear[] {
  const { valueCad, dividendsCad, contribution, frequency, startYear } = input
  const years = clamp(Math.trunc(input.years) || YEARS.usual, YEARS.least, YEARS.most)
  // The field corrects a value out of bounds only when it is left, so what is still being typed is bounded here.
  const growth = clamp(input.appreciationPercent, 0, MOST_APPRECIATION_PERCENT) / 100
  const dividendRate = valueCad > 0 ? dividendsCad / valueCad : 0
  const added = Math.max(0, contribution) * PAYMENTS_PER_YEAR[frequency]

  let [noDrip, drip, invested, benchmark] = [valueCad, valueCad, valueCad, valueCad]
  return Array.from({ length: years + 1 }, (_, i) => {
    const record = {
      year: startYear + i,
      noDrip: Math.round(noDrip),
      drip: Math.round(drip),
      invested: Math.round(invested),
      benchmark: Math.round(benchmark),
    }
    noDrip = noDrip * (1 + growth) + added
    drip = drip * (1 + growth + dividendRate) + added
    invested += added
    benchmark = benchmark * (1 + BENCHMARK_GROWTH) + added
    return record
  })
}
