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
  /** Everything that is paid in cash. */
  upfrontCost: number
  /** What the home has cost: a later gain is the sale price less this. */
  costBase: number
}

/** For somebody who already owns the home. */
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
  // A down payment above the price, such as one with a zero too many, would make the renter rich: it is what they
  // invest.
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

/** Compared in whole cents, so that exactly 5% is enough despite the rounding errors of fractions. */
export const isBelowMinimumDown = (downPayment: number, homePrice: number) =>
  downPayment > 0 &&
  Math.round(downPayment * 100) < roundedPercentOf(MIN_DOWN_TIER1_RATE * 100, Math.round(homePrice * 100))
