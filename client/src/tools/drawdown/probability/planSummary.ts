import {
  DRAWDOWN_STRATEGY_KEYS,
  type DrawdownInputs,
  type DrawdownResult,
  type DrawdownStrategy,
} from '../../../engines/retirement/drawdown/types'

/** What a plan came to when it was saved, in the dollars that were shown then. */
export interface DrawdownPlanSummary {
  strategy: DrawdownStrategy
  exhaustionAge: number | null
  totalLifetimeTax: number
  endingBalance: number
  netLifetimeSpending: number
  untilAge: number
}

export const summarizePlan = (
  { strategy, untilAge }: Pick<DrawdownInputs, 'strategy' | 'untilAge'>,
  { exhaustionAge, totalLifetimeTax, endingBalance, netLifetimeSpending }: DrawdownResult,
): DrawdownPlanSummary => ({
  strategy,
  exhaustionAge,
  totalLifetimeTax,
  endingBalance,
  netLifetimeSpending,
  untilAge,
})

/** Undefined for a damaged summary. */
export function readSummary(stored: Readonly<Record<string, unknown>>): DrawdownPlanSummary | undefined {
  const { exhaustionAge, totalLifetimeTax, endingBalance, netLifetimeSpending, untilAge } = stored
  const strategy = DRAWDOWN_STRATEGY_KEYS.find((key) => key === stored.strategy)
  const isWhole =
    strategy &&
    (exhaustionAge === null || typeof exhaustionAge === 'number') &&
    typeof totalLifetimeTax === 'number' &&
    typeof endingBalance === 'number' &&
    typeof netLifetimeSpending === 'number' &&
    typeof untilAge === 'number'
  return isWhole
    ? { strategy, exhaustionAge, totalLifetimeTax, endingBalance, netLifetimeSpending, untilAge }
    : undefined
}
