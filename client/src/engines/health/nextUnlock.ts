import { computeHealthScore, type HealthScoreInputs, isKnown, portfolioRetirementProgress } from './score'

/** What people can fill in, each with sample figures that show how many measures it would add. */
const CANDIDATES = {
  annualIncome: { annualIncome: 60_000 },
  monthlyExpenses: { monthlyExpenses: 3_000 },
  emergencyCash: { emergencyCash: 10_000 },
  nonMortgageDebt: { nonMortgageDebt: 0 },
  holdings: { holdingsCount: 2, topHoldingWeight: 30, weightedMER: 0.3 },
} as const satisfies Record<string, HealthScoreInputs>

export type UnlockKey = keyof typeof CANDIDATES

export interface UnlockSuggestion {
  /** One key, or two that only help together. */
  keys: readonly UnlockKey[]
  /** How many more measures would then be known. */
  unlocks: number
}

const isMissing = (key: UnlockKey, inputs: HealthScoreInputs) =>
  key === 'holdings'
    ? !(isKnown(inputs.holdingsCount) && inputs.holdingsCount > 0)
    : // A 0 was filled in, so it isn't asked for again, even where it adds no measure.
      !isKnown(inputs[key])

const SAMPLE_PORTFOLIO_VALUE = 100_000

/** Retirement is measured as soon as holdings and expenses are both there, whichever comes last. */
function countMeasures(inputs: HealthScoreInputs) {
  const isWorthSomething = isKnown(inputs.topHoldingWeight)
  const retirementProgressPct = isWorthSomething
    ? portfolioRetirementProgress(SAMPLE_PORTFOLIO_VALUE, inputs.monthlyExpenses)
    : null
  return computeHealthScore({ ...inputs, retirementProgressPct }).availableCount
}

/** The missing figure that would add the most measures; null when none would add any. */
export function findNextUnlock(inputs: HealthScoreInputs): UnlockSuggestion | null {
  const before = countMeasures(inputs)
  const missing = (Object.keys(CANDIDATES) as UnlockKey[]).filter((key) => isMissing(key, inputs))
  const best = (choices: readonly (readonly UnlockKey[])[]) =>
    choices.reduce<UnlockSuggestion | null>((kept, keys) => {
      const tried = Object.assign({}, inputs, ...keys.map((key) => CANDIDATES[key])) as HealthScoreInputs
      const unlocks = countMeasures(tried) - before
      return unlocks > (kept?.unlocks ?? 0) ? { keys, unlocks } : kept
    }, null)
  const pairs = missing.flatMap((first, index) => missing.slice(index + 1).map((second) => [first, second]))
  return best(missing.map((key) => [key])) ?? best(pairs)
}
