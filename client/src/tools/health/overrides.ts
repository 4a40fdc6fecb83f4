import {
  computeHealthScore,
  type HealthScoreInputs,
  type HealthScoreResult,
  portfolioRetirementProgress,
} from '../../engines/health/score'
import type { HealthSnapshot } from './useHealthInputs'

/** Values tried in place of the portfolio's own, as they were typed; empty where none is tried. */
export interface HealthOverrides {
  /** Dollars. */
  portfolioValue: string
  /** Percent a year. */
  blendedMer: string
  /** Percent of the portfolio. */
  largestPosition: string
}

export type OverrideKey = keyof HealthOverrides

export const NO_OVERRIDES: HealthOverrides = { portfolioValue: '', blendedMer: '', largestPosition: '' }

/** The portfolio's own values. Null for a value that it doesn't have; for that, no other one can be tried. */
export function actualValues({ inputs, totalValueCAD }: HealthSnapshot): Record<OverrideKey, number | null> {
  return {
    portfolioValue: totalValueCAD > 0 ? totalValueCAD : null,
    blendedMer: inputs.weightedMER ?? null,
    largestPosition: (inputs.holdingsCount ?? 0) >= 2 ? (inputs.topHoldingWeight ?? null) : null,
  }
}

const WHAT_FOLLOWS: Record<OverrideKey, (tried: number, inputs: HealthScoreInputs) => HealthScoreInputs> = {
  portfolioValue: (tried, { monthlyExpenses }) => ({
    retirementProgressPct: portfolioRetirementProgress(tried, monthlyExpenses),
  }),
  blendedMer: (tried) => ({ weightedMER: tried }),
  largestPosition: (tried) => ({ topHoldingWeight: tried }),
}

export interface SimulatedHealth {
  result: HealthScoreResult
  /** The overrides that count. */
  active: readonly OverrideKey[]
}

/** The score with the tried values in place of the portfolio's. */
export function simulatedHealthResult(snapshot: HealthSnapshot, overrides: HealthOverrides): SimulatedHealth {
  const actual = actualValues(snapshot)
  const active = (Object.keys(overrides) as OverrideKey[]).filter(
    (key) => overrides[key] !== '' && actual[key] !== null,
  )
  if (active.length === 0) return { result: snapshot, active }
  const { inputs } = snapshot
  const tried = active.map((key) => WHAT_FOLLOWS[key](Number(overrides[key]), inputs))
  return { result: computeHealthScore(Object.assign({}, inputs, ...tried) as HealthScoreInputs), active }
}
