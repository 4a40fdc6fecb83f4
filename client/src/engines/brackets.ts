import type { TaxBracket } from '../data/taxYear/brackets'

/** Each rate applies to the part of the income inside its bracket. Every threshold is multiplied by `multiplier`. */
export function taxOnBrackets(income: number, schedule: readonly TaxBracket[], multiplier = 1): number {
  let tax = 0
  for (const { min, max, rate } of schedule) {
    const from = min * multiplier
    if (!(income > from)) break
    tax += (Math.min(income, max * multiplier) - from) * rate
  }
  return tax
}
