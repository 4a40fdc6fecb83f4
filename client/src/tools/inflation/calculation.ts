import { CPI_LATEST_YEAR, type CpiCategory, type CpiRegion } from '../../data/priceIndex/priceIndex'
import {
  adjustForInflation,
  cpiCagr,
  cpiRange,
  type InflationAdjustment,
  purchasingPowerSeries,
} from '../../engines/inflation'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { CPI_FIRST_YEAR } from './form'

const MAX_YEARS_AHEAD = 60

/** The whole number at the beginning of a text; 0 if there is none. */
export const wholeNumber = (text: string) => Math.trunc(parseNumberOr(text, 0))

export interface ConversionInput {
  mode: 'backward' | 'forward'
  amount: string
  pastYear: string
  yearsAhead: string
  /** Percent a year. If it is empty, the region's average is used. */
  assumedRate: string
  region: CpiRegion
  category: CpiCategory
  /** The simple view explains why an early year can't be had; the other one tries every series. */
  checksFirstYear: boolean
}

export type Conversion =
  | { kind: 'noAmount' }
  | { kind: 'future'; year: number }
  | { kind: 'tooEarly' }
  | { kind: 'impossible' }
  | ({ kind: 'backward'; amount: number; fromYear: number } & InflationAdjustment)
  | {
      kind: 'forward'
      amount: number
      years: number
      rate: number
      /** What then costs as much as the amount does now. */
      nominalFuture: number
      purchasingPowerToday: number
    }

export const pastYearOf = (text: string) => wholeNumber(text) || CPI_LATEST_YEAR

export function convert(input: ConversionInput): Conversion {
  const { region, category } = input
  const amount = parseNumberOr(input.amount, 0)
  if (!(amount > 0)) return { kind: 'noAmount' }
  if (input.mode === 'forward') {
    const years = Math.min(MAX_YEARS_AHEAD, Math.max(0, wholeNumber(input.yearsAhead)))
    const rate = parseNumberOr(input.assumedRate, cpiCagr(region, 5))
    const factor = (1 + rate / 100) ** years
    return {
      kind: 'forward',
      amount,
      years,
      rate,
      nominalFuture: amount * factor,
      purchasingPowerToday: amount / factor,
    }
  }
  const fromYear = pastYearOf(input.pastYear)
  if (fromYear > CPI_LATEST_YEAR) return { kind: 'future', year: fromYear }
  if (input.checksFirstYear && fromYear < CPI_FIRST_YEAR) return { kind: 'tooEarly' }
  try {
    const adjustment = adjustForInflation(amount, fromYear, CPI_LATEST_YEAR, region, category)
    return { kind: 'backward', amount, fromYear, ...adjustment }
  } catch {
    // No series covers both years.
    return { kind: 'impossible' }
  }
}

const candidates = (region: CpiRegion, category: CpiCategory): [CpiRegion, CpiCategory][] => [
  [region, category],
  [region, 'all-items'],
  ['CA', category],
  ['CA', 'all-items'],
]

interface SeriesWanted {
  fromYear: number
  region: CpiRegion
  category: CpiCategory
}

/** What a dollar of that year still buys, year by year, in the nearest series that knows the year. */
export function purchasingPowerSince({ fromYear, region, category }: SeriesWanted) {
  if (fromYear >= CPI_LATEST_YEAR) return []
  return (
    candidates(region, category)
      .map(([place, kind]) => purchasingPowerSeries(place, kind, fromYear, CPI_LATEST_YEAR))
      .find((series) => series.length > 0) ?? []
  )
}

/** The years of the nearest series there is. */
export const availableYears = (region: CpiRegion, category: CpiCategory) =>
  candidates(region, category)
    .map(([place, kind]) => cpiRange(place, kind))
    .find((range) => range !== undefined)

export interface RaiseComparison {
  salaryA: number
  yearA: number
  salaryB: number
  yearB: number
  /** The first salary in the money of the second year. */
  adjustedSalaryA: number
  /** Percent. */
  nominalPct: number
  realPct: number
  cumulativeInflation: number
  years: number
  beatInflation: boolean
}

interface RaiseInput {
  salaryA: string
  yearA: string
  salaryB: string
  yearB: string
}

/** Whether the later salary buys more than the earlier one did; null without two salaries and two years. */
export function compareRaise(input: RaiseInput, region: CpiRegion): RaiseComparison | null {
  const typed = [
    { salary: parseNumberOr(input.salaryA, 0), year: wholeNumber(input.yearA) },
    { salary: parseNumberOr(input.salaryB, 0), year: wholeNumber(input.yearB) },
  ]
  // The salaries may have been entered in either order: the earlier year comes first.
  const [before, after] = typed.toSorted((a, b) => a.year - b.year)
  if (!before || !after || before.year === after.year) return null
  if (!(before.salary > 0 && after.salary > 0)) return null
  if (before.year < CPI_FIRST_YEAR || after.year > CPI_LATEST_YEAR) return null
  try {
    const { result } = adjustForInflation(before.salary, before.year, after.year, region, 'all-items')
    const realPct = ((after.salary - result) / result) * 100
    return {
      salaryA: before.salary,
      yearA: before.year,
      salaryB: after.salary,
      yearB: after.year,
      adjustedSalaryA: result,
      nominalPct: ((after.salary - before.salary) / before.salary) * 100,
      realPct,
      cumulativeInflation: (result / before.salary - 1) * 100,
      years: after.year - before.year,
      beatInflation: realPct > 0,
    }
  } catch {
    return null
  }
}
