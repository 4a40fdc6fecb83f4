export const MORTGAGE_PAYMENT_FREQUENCIES = { monthly: 12, biweekly: 26, weekly: 52 } as const

export type MortgagePaymentFrequency = keyof typeof MORTGAGE_PAYMENT_FREQUENCIES

const isPositive = (value: number) => Number.isFinite(value) && value > 0

export const numberOfPayments = (years: number, paymentsPerYear = 12) =>
  isPositive(years) && isPositive(paymentsPerYear) ? Math.round(years * paymentsPerYear) : 0

/** The rate for one payment. Interest on a Canadian fixed-rate mortgage compounds twice a year. */
export const semiAnnualPeriodicRate = (annualRatePercent: number, paymentsPerYear = 12) =>
  isPositive(annualRatePercent) && isPositive(paymentsPerYear)
    ? (1 + annualRatePercent / 100 / 2) ** (2 / paymentsPerYear) - 1
    : 0

/** The level payment that clears the mortgage at the end of its amortization. */
export function mortgagePayment(
  principal: number,
  annualRatePercent: number,
  years: number,
  paymentsPerYear = 12,
) {
  const payments = numberOfPayments(years, paymentsPerYear)
  if (!isPositive(principal) || payments === 0) return 0
  const rate = semiAnnualPeriodicRate(annualRatePercent, paymentsPerYear)
  return rate === 0 ? principal / payments : (principal * rate) / (1 - (1 + rate) ** -payments)
}
