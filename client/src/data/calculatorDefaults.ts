// What the calculators assume until a person says otherwise. Percentages are in percent, amounts in dollars.
// The default inflation follows from the price index: see `engines/inflation.ts`.

/** When the tax year's rules, and the conventions below, were last compared with their sources. */
export const RULES_VERIFIED_ON = '2026-07-05'
export const CONVENTIONS_VERIFIED_ON = '2026-03-29'

// Returns and retirement
export const DEFAULT_RETURN_PCT = 7
export const DEFAULT_GOAL_RETURN_PCT = 4
/** The safe withdrawal rate, as a fraction. */
export const DEFAULT_SWR = 0.04

/** Three ways to retire early: spending as a share of today's, and the withdrawal rate that goes with it. */
export const FIRE_VARIANTS = {
  lean: { expenseMultiplier: 0.75, swr: 0.045 },
  standard: { expenseMultiplier: 1, swr: 0.04 },
  fat: { expenseMultiplier: 2, swr: 0.03 },
} as const

export type FireVariant = keyof typeof FIRE_VARIANTS

export const FIRE_MIN_SWR_PCT = 2
export const FIRE_MAX_SWR_PCT = 8
export const FIRE_DEFAULT_TFSA_PCT = 20
export const FIRE_MIN_TFSA_PCT = 0
export const FIRE_MAX_TFSA_PCT = 100
export const DEFAULT_VOLATILITY_PCT = 12
export const MONTE_CARLO_ITERATIONS = 1_000
export const FIRE_DEFAULT_PLANNING_AGE = 100
export const FIRE_MIN_PLANNING_AGE = 80
export const FIRE_MAX_PLANNING_AGE = 110
/** From the first success rate on a plan is called solid, from the second on strong; below the first it is fragile. */
export const FIRE_SUCCESS_BANDS = { fragile: 75, solid: 90 } as const

// Housing
export const DEFAULT_MORTGAGE_RATE_PCT = 5.5
export const DEFAULT_AMORTIZATION_YEARS = 25
export const DEFAULT_CLOSING_COST_PCT = 1.5
export const DEFAULT_PROPERTY_TAX_PCT = 1
export const DEFAULT_MAINTENANCE_PCT = 1
export const DEFAULT_HOME_INSURANCE_MONTHLY = 200
export const DEFAULT_ELECTRICITY_MONTHLY = 150
export const DEFAULT_APPRAISAL_FEE = 500
export const DEFAULT_INSPECTION_FEE = 500
export const DEFAULT_SELLING_COST_PCT = 5

// Debts and cars
export const DEFAULT_CARD_RATE_PCT = 19.99
export const DEFAULT_LOAN_RATE_PCT = 6.5
/** Quebec's minimum payment on a credit card, in percent of the balance. */
export const QC_CARD_MIN_PAYMENT_PCT = 5
export const CARD_MIN_PAYMENT_FLOOR = 10
export const DEFAULT_CAR_MAINTENANCE_PCT = 1

/** Budget targets, in percent of income. */
export const BUDGET_GUIDELINES = {
  fixedCosts: { min: 50, max: 60 },
  investments: { min: 10, max: 10 },
  savingsGoals: { min: 5, max: 10 },
  guiltFreeSpend: { min: 20, max: 35 },
} as const
