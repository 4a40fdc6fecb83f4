import type { DrawdownPlan } from '../../../engines/retirement/drawdown/types'
import { useCalculation } from '../../kit/calculation/useCalculation'
import { monteCarloAllStrategies, type StrategyOutcomes } from './monteCarloAllStrategies'

/**
 * How the plan fares with each strategy when markets swing, worked out while `isOpen`. Null when the volatility is no
 * number, undefined until the first result is there. A blank volatility is 0.
 */
export function useMarketOutcomes(
  plan: DrawdownPlan,
  volatility: string,
  isOpen: boolean,
): StrategyOutcomes | null | undefined {
  const volatilityPct = Number(volatility)
  const canSimulate = volatilityPct >= 0 && Number.isFinite(volatilityPct)
  const { result } = useCalculation(monteCarloAllStrategies, { plan, volatilityPct }, isOpen && canSimulate)
  return canSimulate ? result : null
}
