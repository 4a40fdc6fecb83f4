export interface PlanStatusInput {
  /** When the money runs out; null when it lasts. */
  depletionAge: number | null
  targetAge: number
  /** Years. */
  warningThreshold?: number
  /** Dollars over the whole plan. */
  actualNetSpending?: number
  targetNetSpending?: number
  underTargetThresholdPct?: number
}

export type PlanVerdict =
  | { kind: 'short'; years: number; depletionAge: number }
  | { kind: 'below'; gap: number }
  | { kind: 'above'; excess: number }
  | { kind: 'onTrack' }

const ABOVE_TARGET_RATIO = 1.1

/** A plan whose money runs out before its end is short, even by a single year. */
export function judgePlan(input: PlanStatusInput): PlanVerdict {
  const { depletionAge, targetAge, warningThreshold = 1, underTargetThresholdPct = 0.95 } = input
  const { actualNetSpending: actual, targetNetSpending: target } = input
  if (depletionAge !== null && targetAge - depletionAge >= warningThreshold) {
    return { kind: 'short', years: targetAge - depletionAge, depletionAge }
  }
  if (actual === undefined || target === undefined || target <= 0) return { kind: 'onTrack' }
  const ratio = actual / target
  if (ratio < underTargetThresholdPct) return { kind: 'below', gap: target - actual }
  return ratio > ABOVE_TARGET_RATIO ? { kind: 'above', excess: actual - target } : { kind: 'onTrack' }
}
