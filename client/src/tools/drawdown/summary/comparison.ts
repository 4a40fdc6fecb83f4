import { simulateDrawdown } from '../../../engines/retirement/drawdown/simulateDrawdown'
import {
  DRAWDOWN_STRATEGY_KEYS,
  type DrawdownInputs,
  type DrawdownResult,
  type DrawdownScheduleRow,
  type DrawdownStrategy,
} from '../../../engines/retirement/drawdown/types'
import { retiringAt } from '../calculation'

/** Amounts this close count as equal; a fraction of the larger one. */
const CLOSE_SHARE = 0.01

const areClose = (a: number, b: number) =>
  Math.abs(a - b) / Math.max(Math.abs(a), Math.abs(b), 1) <= CLOSE_SHARE

type Outcome = Pick<
  DrawdownResult,
  'totalLifetimeTax' | 'netLifetimeSpending' | 'afterTaxEstateValue' | 'exhaustionAge'
>

const areEquivalent = (a: Outcome, b: Outcome) =>
  areClose(a.totalLifetimeTax, b.totalLifetimeTax) &&
  areClose(a.netLifetimeSpending, b.netLifetimeSpending) &&
  areClose(a.afterTaxEstateValue, b.afterTaxEstateValue) &&
  a.exhaustionAge === b.exhaustionAge

/** Pairs of strategies with the same results. */
export const equivalentPairs = (results: Readonly<Record<DrawdownStrategy, Outcome>>) =>
  DRAWDOWN_STRATEGY_KEYS.flatMap((first, index) =>
    DRAWDOWN_STRATEGY_KEYS.slice(index + 1)
      .filter((second) => areEquivalent(results[first], results[second]))
      .map((second) => [first, second] as const),
  )

/** Spending is on target from this share of it on. */
const ON_TARGET_FROM = 0.95

/** The other strategies whose money runs out before the end of the plan, and before that of the chosen one. */
export function runningOutSooner(
  results: Readonly<Record<DrawdownStrategy, Pick<DrawdownResult, 'exhaustionAge'>>>,
  chosen: DrawdownStrategy,
  untilAge: number,
) {
  const end = results[chosen].exhaustionAge ?? untilAge
  return DRAWDOWN_STRATEGY_KEYS.flatMap((strategy) => {
    const { exhaustionAge } = results[strategy]
    return exhaustionAge !== null && exhaustionAge < end ? [{ strategy, exhaustionAge }] : []
  })
}

const SCENARIO_AGES = [60, 62, 64, 66, 68, 70]

interface Question {
  inputs: DrawdownInputs
  profileAge: number | undefined
}

/** How the chosen strategy fares with retirement at other ages. */
export const ageScenarios = ({ inputs, profileAge }: Question) =>
  SCENARIO_AGES.flatMap((retirementAge) => {
    const plan = retiringAt(inputs, retirementAge, profileAge)
    return plan ? [{ retirementAge, ...simulateDrawdown(plan) }] : []
  })

export type AgeScenario = ReturnType<typeof ageScenarios>[number]

/** How much of the year's target arrives. The colour follows the exact share, not the rounded one. */
export function deliveredTone({
  netSpending,
  nominalSpend,
}: Pick<DrawdownScheduleRow, 'netSpending' | 'nominalSpend'>) {
  const share = netSpending / nominalSpend
  if (share >= ON_TARGET_FROM) return 'good'
  return share >= 0.8 ? 'short' : 'low'
}
