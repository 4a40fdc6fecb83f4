import { RRIF_MIN_WITHDRAWAL_FACTORS, RRSP_MATURITY_AGE } from '../../../data/taxYear/registeredAccounts'

export const FIRST_AGE = 55
/** From this age on, the rate stays the same. */
export const LAST_AGE = 95

/** Below the first age in the official table, the minimum is the balance divided by the years until 90. */
export const minimumAt = (age: number) => RRIF_MIN_WITHDRAWAL_FACTORS[age] ?? 1 / (90 - age)

export const RRIF_BARS = Array.from({ length: LAST_AGE - FIRST_AGE + 1 }, (_, index) => {
  const age = FIRST_AGE + index
  return { age, rate: minimumAt(age) }
})

export const AXIS_AGES = [FIRST_AGE, 65, RRSP_MATURITY_AGE, 80, 90, LAST_AGE]
