import {
  CMHC_MAX_PRICE,
  CMHC_PREMIUM_TIERS,
  PREMIUM_SALES_TAX_RATES,
  UNINSURED_MIN_DOWN_RATIO,
} from '../data/taxYear/homeBuying'

/**
 * A whole percentage of a whole amount, rounded half up. Whole numbers avoid the errors of floating-point fractions.
 */
export function roundedPercentOf(percent: number, amount: number): number {
  const product = BigInt(percent) * BigInt(amount)
  return Number(product / 100n + (2n * (product % 100n) >= 100n ? 1n : 0n))
}

/**
 * A share of a price in whole cents. With floating-point fractions, a down payment of exactly 20 % could seem too
 * small.
 */
function shareInCents(ratio: number, price: number) {
  const cents = Math.round(price * 100)
  // An amount with very many digits is read as infinite, which `BigInt` refuses.
  return Number.isFinite(cents) ? roundedPercentOf(Math.round(ratio * 100), cents) : cents
}

/** Whether a mortgage needs insurance. */
export const isBelowUninsuredMinimum = (downPayment: number, price: number) =>
  Math.round(downPayment * 100) < shareInCents(UNINSURED_MIN_DOWN_RATIO, price)

/**
 * Whether no lender may grant the mortgage: the home is too expensive to be insured, and the down payment too small for
 * a mortgage without insurance.
 */
export const isDownPaymentTooSmall = (downPayment: number, price: number) =>
  price >= CMHC_MAX_PRICE && isBelowUninsuredMinimum(downPayment, price)

/** The insurance premium as a share of the loan. A down payment of exactly 10 % belongs to the cheaper tier. */
export function cmhcPremiumRate(downPaymentRatio: number, price: number): number {
  if (price >= CMHC_MAX_PRICE) return 0
  const downPayment = downPaymentRatio * price
  if (!isBelowUninsuredMinimum(downPayment, price)) return 0
  const downCents = Math.round(downPayment * 100)
  return CMHC_PREMIUM_TIERS.find(({ maxDownPct }) => downCents < shareInCents(maxDownPct, price))?.rate ?? 0
}

export const premiumSalesTax = (premium: number, province: string) =>
  premium > 0 && Object.hasOwn(PREMIUM_SALES_TAX_RATES, province)
    ? premium * (PREMIUM_SALES_TAX_RATES[province] ?? 0)
    : 0
