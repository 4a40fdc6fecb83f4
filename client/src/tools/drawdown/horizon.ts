import { DRAWDOWN_LIMITS } from '../../engines/retirement/drawdown/types'
import { clamp } from '../../lib/clamp'
import { parseNumberOr } from '../../lib/parseNumberOr'

export const MIN_RETIREMENT_AGE = 18
export const MAX_RETIREMENT_AGE = 100
/** Used while the field is blank. */
const USUAL_RETIREMENT_AGE = 65

/** The age in the field; 0 if there is none. */
export function readRetirementAge(text: string): number {
  const age = parseNumberOr(text, Number.NaN)
  return Number.isNaN(age) ? 0 : clamp(Math.round(age), MIN_RETIREMENT_AGE, MAX_RETIREMENT_AGE)
}

export const retirementAgeOrUsual = (text: string) => readRetirementAge(text) || USUAL_RETIREMENT_AGE

/** A plan lasts at least one year. */
export const lowestHorizon = (retirementAge: string) => retirementAgeOrUsual(retirementAge) + 1

/** Moves the end of the plan only if the new age of retirement has passed it. */
export function keepHorizonAhead({ currentAge, untilAge }: { currentAge: string; untilAge: string }): string {
  const typed = Number(currentAge)
  const isUnfinished =
    currentAge.trim() !== '' && !(typed >= MIN_RETIREMENT_AGE && typed <= MAX_RETIREMENT_AGE)
  if (untilAge.trim() === '' || isUnfinished) return untilAge
  const horizon = parseNumberOr(untilAge, Number.NaN)
  if (Number.isNaN(horizon)) return ''
  const kept = clamp(horizon, lowestHorizon(currentAge), DRAWDOWN_LIMITS.MAX_END_AGE)
  return kept === horizon ? untilAge : String(kept)
}
