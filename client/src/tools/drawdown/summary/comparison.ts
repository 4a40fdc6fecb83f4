import { simulateDrawdown } from '../../../engines/retirement/drawdown/simulateDrawdown'
import {
  DRAWDOWN_STRATEGY_KEYS,
  type DrawdownInputs,
  type DrawdownResult,
  type DrawdownScheduleRow,
  type DrawdownStrategy,
} from '../../../engines/retirement/drawdown/types'
import { hasForcedMinimum, retiringAt } from '../calculation'

type ResultByStrategy = Readonly<Record<DrawdownStrategy, DrawdownResult>>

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

/** Spending this close to its target, as a share of it, is on target. */
const ON_TARGET = { from: 0.95, to: 1.1 }

/** What can be said about all strategies together: the first to run out, and the one that pays least. */
export function statusOfAll(results: ResultByStrategy) {
  const all = DRAWDOWN_STRATEGY_KEYS.map((strategy) => results[strategy])
  const depletionAge = Math.min(...all.map(({ exhaustionAge }) => exhaustionAge ?? Number.POSITIVE_INFINITY))
  const weakest = all.reduce((least, one) =>
    one.netLifetimeSpending < least.netLifetimeSpending ? one : least,
  )
  const { netLifetimeSpending: net, targetLifetimeSpend: target } = weakest
  const ratio = target > 0 ? net / target : 1
  const isOnTarget = ratio >= ON_TARGET.from && ratio <= ON_TARGET.to
  return {
    depletionAge: Number.isFinite(depletionAge) ? depletionAge : null,
    planYears: weakest.schedule.length,
    ...(!isOnTarget && {
      actualNetSpending: net,
      targetNetSpending: target,
      hasForcedMinimum: hasForcedMinimum(weakest),
    }),
  }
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
  if (share >= ON_TARGET.from) return 'good'
  return share >= 0.8 ? 'short' : 'low'
}
