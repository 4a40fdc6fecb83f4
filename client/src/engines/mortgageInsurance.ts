import {
  CMHC_MAX_PRICE,
  CMHC_PREMIUM_TIERS,
  PREMIUM_SALES_TAX_RATES,
  UNINSURED_MIN_DOWN_RATIO,
} from '../data/taxYear/homeBuying'

/** A whole percentage of a whole amount, rounded half up, without the noise of fractions. */
export function roundedPercentOf(percent: number, amount: number): number {
  const product = BigInt(percent) * BigInt(amount)
  return Number(product / 100n + (2n * (product % 100n) >= 100n ? 1n : 0n))
}

/**
 * The insurance premium as a share of the loan. The tiers are compared in whole cents: a down payment of exactly
 * 10 % belongs to the cheaper tier, whatever the product of two fractions says.
 */
export function cmhcPremiumRate(downPaymentRatio: number, price: number): number {
  if (price >= CMHC_MAX_PRICE) return 0
  const priceCents = Math.round(price * 100)
  const downCents = Math.round(downPaymentRatio * price * 100)
  const shareInCents = (ratio: number) => roundedPercentOf(Math.round(ratio * 100), priceCents)
  if (downCents >= shareInCents(UNINSURED_MIN_DOWN_RATIO)) return 0
  return CMHC_PREMIUM_TIERS.find(({ maxDownPct }) => downCents < shareInCents(maxDownPct))?.rate ?? 0
}

export const premiumSalesTax = (premium: number, province: string) =>
  premium > 0 && Object.hasOwn(PREMIUM_SALES_TAX_RATES, province)
    ? premium * (PREMIUM_SALES_TAX_RATES[province] ?? 0)
    : 0
