// Down payments, mortgage insurance, the stress test and sales taxes.
// Sources: Department of Finance, Canada Mortgage and Housing Corporation, OSFI, Revenu Québec, 2026.

export const MIN_DOWN_TIER1_RATE = 0.05
export const MIN_DOWN_TIER2_RATE = 0.1
/** The part of the price above this needs the second rate as a down payment. */
export const MIN_DOWN_THRESHOLD = 500_000
/** From this price on a mortgage can't be insured. */
export const CMHC_MAX_PRICE = 1_500_000
export const UNINSURED_MIN_DOWN_RATIO = 0.2

/** The premium as a share of the loan, for a down payment below each share of the price. */
export const CMHC_PREMIUM_TIERS = [
  { maxDownPct: 0.1, rate: 0.04 },
  { maxDownPct: 0.15, rate: 0.031 },
  { maxDownPct: 0.2, rate: 0.028 },
] as const

/** Provincial sales tax on the premium. */
export const PREMIUM_SALES_TAX_RATES: Readonly<Record<string, number>> = { ON: 0.08, QC: 0.09, SK: 0.06 }

/** The stress test asks for the contract rate plus the buffer, or the floor, whichever is higher. In percent. */
export const STRESS_TEST_FLOOR_PCT = 5.25
export const STRESS_TEST_BUFFER_PCT = 2
export const GDS_LIMIT = 0.39
export const TDS_LIMIT = 0.44

export const GST_RATE = 0.05
export const QST_RATE = 0.09975
