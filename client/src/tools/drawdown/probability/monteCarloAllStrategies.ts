import {
  DRAWDOWN_STRATEGY_KEYS,
  type DrawdownPlan,
  type DrawdownStrategy,
} from '../../../engines/retirement/drawdown/types'
import type { RetirementMonteCarloResult } from '../../../engines/retirement/monteCarlo'
import { apart, type SumApart } from '../../kit/calculation/apart'

export type StrategyOutcomes = Record<DrawdownStrategy, RetirementMonteCarloResult>

interface Question {
  plan: DrawdownPlan
  volatilityPct: number
}

const simulations = DRAWDOWN_STRATEGY_KEYS.map((strategy) => ({
  strategy,
  sum: apart(
    () => new Worker(new URL('./monteCarlo.worker.ts', import.meta.url), { type: 'module' }),
    async () => (await import('./simulateMarkets')).simulateMarkets,
  ),
}))

/** How each strategy fares in the same thousand markets. Each is simulated in a worker of its own, all at once. */
export const monteCarloAllStrategies: SumApart<Question, StrategyOutcomes> = {
  async run({ plan, volatilityPct }, isWanted) {
    const outcomes = await Promise.all(
      simulations.map(
        async ({ strategy, sum }) =>
          [strategy, await sum.run({ inputs: { ...plan, strategy }, volatilityPct }, isWanted)] as const,
      ),
    )
    // If one simulation was never started, there is no result at all.
    return outcomes.every(([, outcome]) => outcome)
      ? (Object.fromEntries(outcomes) as StrategyOutcomes)
      : undefined
  },
}
