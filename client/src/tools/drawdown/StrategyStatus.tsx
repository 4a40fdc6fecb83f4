import type { DrawdownInputs, DrawdownResult } from '../../engines/retirement/drawdown/types'
import { useTexts } from '../../state/language/useTexts'
import { PlanStatusHero } from '../kit/notices/PlanStatusHero'
import { hasForcedMinimum } from './calculation'
import { TEXTS } from './texts'

interface StrategyStatusProps {
  untilAge: DrawdownInputs['untilAge']
  plan: DrawdownResult
}

/** Tells whether the money lasts with the chosen strategy. */
export function StrategyStatus({ untilAge, plan }: StrategyStatusProps) {
  const text = useTexts(TEXTS)
  return (
    <PlanStatusHero
      depletionAge={plan.exhaustionAge}
      targetAge={untilAge}
      successSubText={text.supports(untilAge)}
      actualNetSpending={plan.netLifetimeSpending}
      targetNetSpending={plan.targetLifetimeSpend}
      hasForcedMinimum={hasForcedMinimum(plan)}
    />
  )
}
