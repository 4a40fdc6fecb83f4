import { balanceTotal } from './calculation'
import type { DrawdownValues } from './form'
import { MAX_RETIREMENT_AGE, MIN_RETIREMENT_AGE, readRetirementAge } from './horizon'

/** Not even the lowest age is taken for one: a half-typed age becomes it when its field is left. */
const isComplete = (age: string) => Number(age) > MIN_RETIREMENT_AGE && Number(age) <= MAX_RETIREMENT_AGE

/**
 * The age for which the balances were given. It stays when retirement moves. Without their mark it is kept until other
 * balances are entered, so that two clicks change nothing. Forms and plans of earlier releases don't have it: their balances
 * are those of the age of retirement.
 */
export function keepBalancesAge(values: DrawdownValues, before: DrawdownValues | null): string {
  const { balancesAtRetirement, balancesAge, currentAge } = values
  if (!balancesAtRetirement) {
    return before && balanceTotal(values) !== balanceTotal(before) ? '' : balancesAge
  }
  if (balancesAge !== '') return balancesAge
  const isBeingTyped =
    before?.balancesAtRetirement && before.balancesAge === '' && before.currentAge !== currentAge
  return isBeingTyped || !isComplete(currentAge) ? '' : String(readRetirementAge(currentAge))
}
