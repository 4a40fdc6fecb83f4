import { MIN_DOWN_TIER1_RATE } from '../../data/taxYear/homeBuying'
import { landTransferTax } from '../../engines/landTransferTax'
import { cmhcPremiumRate, premiumSalesTax, roundedPercentOf } from '../../engines/mortgageInsurance'
import { mortgagePayment } from '../../engines/mortgagePayment'
import type { RentVsBuyInput } from './calculation'

/** What the day of the purchase costs, in dollars. */
export interface Purchase {
  downPayment: number
  /** Added to the loan. */
  cmhcPremium: number
  cmhcPremiumTax: number
  mortgage: number
  monthlyMortgage: number
  /** The tax used, and the province's own. */
  ltt: number
  lttComputed: number
  /** In cash. */
  upfrontCost: number
  /** What a gain on the home is counted from. */
  costBase: number
}

/** For who owns the home already. */
export const noPurchase = (homePrice: number): Purchase => ({
  downPayment: 0,
  cmhcPremium: 0,
  cmhcPremiumTax: 0,
  mortgage: 0,
  monthlyMortgage: 0,
  ltt: 0,
  lttComputed: 0,
  upfrontCost: 0,
  costBase: homePrice,
})

export function purchaseOf(input: RentVsBuyInput): Purchase {
  const { homePrice, province, txnCost, appraisal, inspection } = input
  // One zero too many must not make the renter a millionaire.
  const downPayment = Math.min(input.downPayment, homePrice)
  const loan = homePrice - downPayment
  const cmhcPremium = loan * cmhcPremiumRate(homePrice > 0 ? downPayment / homePrice : 0, homePrice)
  const cmhcPremiumTax = premiumSalesTax(cmhcPremium, province)
  const mortgage = loan + cmhcPremium
  const lttComputed = landTransferTax(homePrice, province)
  const ltt = input.lttManual ?? lttComputed
  const oneTimeCosts = ltt + txnCost + appraisal + inspection
  return {
    downPayment,
    cmhcPremium,
    cmhcPremiumTax,
    mortgage,
    monthlyMortgage: mortgagePayment(mortgage, input.mortgageRatePercent, input.years),
    ltt,
    lttComputed,
    upfrontCost: downPayment + oneTimeCosts + cmhcPremiumTax,
    costBase: homePrice + oneTimeCosts,
  }
}

/** Compared in whole cents: exactly 5 % is enough, whatever the product of two fractions says. */
export const isBelowMinimumDown = (downPayment: number, homePrice: number) =>
  downPayment > 0 &&
  Math.round(downPayment * 100) < roundedPercentOf(MIN_DOWN_TIER1_RATE * 100, Math.round(homePrice * 100))
