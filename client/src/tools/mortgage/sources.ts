import { HBP_REPAYMENT_YEARS } from '../../data/taxYear/registeredAccounts'

/** The sources of a down payment, in dollars. */
export interface DownPaymentSources {
  fhsa: number
  /** Withdrawn from an RRSP to buy a home. */
  hbp: number
  hbpYears: number
  familyLoan: number
  familyYears: number
  familyRatePercent: number
  tfsaCash: number
  gift: number
  other: number
}

const positiveOrZero = (value: number) => (Number.isFinite(value) && value > 0 ? value : 0)

/** Limited to the time that the law gives for paying back a withdrawal. */
const hbpRepaymentYears = (years: number) =>
  Math.min(HBP_REPAYMENT_YEARS, Math.round(positiveOrZero(years)) || HBP_REPAYMENT_YEARS)

/** Simple interest on the whole loan each year: an estimate, as families agree on it. */
function familyLoanPerYear(amount: number, years: number, ratePercent: number) {
  const wholeYears = Math.max(1, Math.round(positiveOrZero(years)))
  return amount / wholeYears + (amount * positiveOrZero(ratePercent)) / 100
}

export function computeDownPaymentSources(sources: DownPaymentSources) {
  const [fhsa, hbp, familyLoan, tfsaCash, gift, other] = [
    sources.fhsa,
    sources.hbp,
    sources.familyLoan,
    sources.tfsaCash,
    sources.gift,
    sources.other,
  ].map(positiveOrZero) as [number, number, number, number, number, number]
  const ownMoney = fhsa + tfsaCash + gift + other
  const repaidPerYear =
    hbp / hbpRepaymentYears(sources.hbpYears) +
    familyLoanPerYear(familyLoan, sources.familyYears, sources.familyRatePercent)
  return {
    total: ownMoney + hbp + familyLoan,
    /** The part that doesn't have to be paid back. */
    ownMoney,
    repaidPerMonth: repaidPerYear / 12,
  }
}

export type DownPaymentBreakdown = ReturnType<typeof computeDownPaymentSources>
