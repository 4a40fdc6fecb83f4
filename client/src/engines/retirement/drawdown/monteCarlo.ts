import { MONTE_CARLO_ITERATIONS } from '../../../data/calculatorDefaults'
import { type RetirementMonteCarloResult, summarizePaths } from '../monteCarlo'
import { MONTE_CARLO_DEFAULT_SEED, mulberry32, normalGenerator } from '../randomDraws'
import { drawdownAges, simulateDrawdown } from './simulateDrawdown'
import type { DrawdownInputs } from './types'

/**
 * How a plan fares when every year has another return, drawn around the expected one. The same seed gives the same
 * markets to every strategy.
 */
export function runDrawdownMonteCarlo(
  inputs: DrawdownInputs,
  volatilityPct: number,
  iterations = MONTE_CARLO_ITERATIONS,
  seed = MONTE_CARLO_DEFAULT_SEED,
): RetirementMonteCarloResult {
  const mean = (inputs.expectedReturnPct || 0) / 100
  const volatility = Math.max(0, volatilityPct || 0) / 100
  const paths = Math.max(1, Math.round(iterations))
  const { first, last } = drawdownAges(inputs)
  const normal = normalGenerator(mulberry32(seed))

  const columns = Array.from({ length: last - first + 1 }, () => new Float64Array(paths))
  const depletionAges: number[] = []
  const returnSeries = new Float64Array(columns.length)
  for (let path = 0; path < paths; path++) {
    for (let k = 0; k < returnSeries.length; k++)
      returnSeries[k] = volatility > 0 ? mean + volatility * normal() : mean
    const { schedule, exhaustionAge } = simulateDrawdown({ ...inputs, returnSeries })
    columns.forEach((column, k) => {
      column[path] = schedule[k]?.endBalance.total ?? 0
    })
    if (exhaustionAge !== null) depletionAges.push(exhaustionAge)
  }
  return summarizePaths(first, columns, depletionAges)
}
