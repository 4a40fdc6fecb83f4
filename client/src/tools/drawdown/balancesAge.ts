import { MAX_RETIREMENT_AGE, MIN_RETIREMENT_AGE, readRetirementAge } from './horizon'

interface Ages {
  balancesAtRetirement: boolean
  balancesAge: string
  currentAge: string
}

/** Not even the lowest age is taken for one: a half-typed age becomes it when its field is left. */
const isComplete = (age: string) => Number(age) > MIN_RETIREMENT_AGE && Number(age) <= MAX_RETIREMENT_AGE

/**
 * The age for which the balances were given. It stays when retirement moves. Forms and plans of earlier releases don't
 * have it: their balances are those of the age of retirement.
 */
export function keepBalancesAge(values: Ages, before: Ages | null): string {
  const { balancesAtRetirement, balancesAge, currentAge } = values
  if (!balancesAtRetirement) return ''
  if (balancesAge !== '') return balancesAge
  const isBeingTyped =
    before?.balancesAtRetirement && before.balancesAge === '' && before.currentAge !== currentAge
  return isBeingTyped || !isComplete(currentAge) ? '' : String(readRetirementAge(currentAge))
}

/** The age at which the balances count as they are; undefined when none is known. */
export function ageOfBalances({ balancesAtRetirement, balancesAge, currentAge }: Ages): number | undefined {
  const given = readRetirementAge(balancesAge)
  if (!balancesAtRetirement || given === 0) return undefined
  return Number(currentAge) >= MIN_RETIREMENT_AGE ? Math.min(given, readRetirementAge(currentAge)) : given
}
