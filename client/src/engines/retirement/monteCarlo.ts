import { clamp } from '../../lib/clamp'

/** How the balances of all simulated paths are spread at one age, in dollars. */
export interface BalancePercentiles {
  age: number
  p10: number
  p25: number
  p50: number
  p75: number
  p90: number
}

export interface RetirementMonteCarloResult {
  /** Share of the paths that never ran out of money, 0 to 1. */
  successRate: number
  failureRate: number
  /** How many paths were simulated. */
  iterations: number
  /** One for each age, rising by one. */
  percentiles: BalancePercentiles[]
  medianEndingBalance: number
  p10EndingBalance: number
  /** The age at which the paths that ran out did so, as a median; null when none did. */
  medianDepletionAge: number | null
}

/**
 * The success rate in whole percents, as it is shown. Only if every path lasts is it 100, and only if none does, 0:
 * beside it stands the age at which the others ran out.
 */
export function successPercent({ successRate }: Pick<RetirementMonteCarloResult, 'successRate'>): number {
  // Rounded in two steps: as a floating-point number, 100 times 0.575 is slightly under 57.5.
  const percent = Math.round(Math.round(successRate * 10_000) / 100)
  return successRate > 0 && successRate < 1 ? clamp(percent, 1, 99) : percent
}

/** Between two ranks the value lies on a straight line. `p` runs from 0 to 100. */
export function percentileOfSorted(values: ArrayLike<number>, p: number): number {
  const position = (p / 100) * (values.length - 1)
  const low = Math.floor(position)
  const below = values[Math.max(0, low)] ?? 0
  const above = values[low + 1]
  if (position <= low || above === undefined) return below
  return below * (1 - (position - low)) + above * (position - low)
}

/**
 * Sums up a simulation. Each of the `columns` holds the balances of all paths at one age, from `firstAge` on; it is
 * sorted in place. `depletionAges` has one entry for each path that ran out.
 */
export function summarizePaths(
  firstAge: number,
  columns: readonly Float64Array[],
  depletionAges: readonly number[],
): RetirementMonteCarloResult {
  const iterations = columns[0]?.length ?? 0
  const percentiles = columns.map((column, index) => {
    column.sort()
    const at = (p: number) => percentileOfSorted(column, p)
    return { age: firstAge + index, p10: at(10), p25: at(25), p50: at(50), p75: at(75), p90: at(90) }
  })
  const last = percentiles.at(-1)
  const ranOut = [...depletionAges].sort((a, b) => a - b)
  return {
    successRate: (iterations - ranOut.length) / iterations,
    failureRate: ranOut.length / iterations,
    iterations,
    percentiles,
    medianEndingBalance: last?.p50 ?? 0,
    p10EndingBalance: last?.p10 ?? 0,
    medianDepletionAge: ranOut.length > 0 ? Math.round(percentileOfSorted(ranOut, 50)) : null,
  }
}
