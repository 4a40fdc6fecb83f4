import { mortgagePayment } from '../../../engines/mortgagePayment'

export const LANDING_MORTGAGE_EXAMPLE = { price: 500_000, downPercent: 20, ratePercent: 4.94, years: 25 }

function monthlyPayment() {
  const { price, downPercent, ratePercent, years } = LANDING_MORTGAGE_EXAMPLE
  return Math.round(mortgagePayment(price * (1 - downPercent / 100), ratePercent, years))
}

/** Dollars a month. */
export const MORTGAGE_PAYMENT = monthlyPayment()
