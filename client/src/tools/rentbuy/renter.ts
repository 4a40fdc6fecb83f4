import { capitalGainsTaxOnGain } from '../../engines/propertyGain'

/** What the renter has invested, and how much of that they have paid in. */
export interface Portfolio {
  value: number
  cost: number
  /** Tax on the gains of all withdrawals since the start. */
  taxPaid: number
  /** True if the portfolio once had to pay for more than it held. */
  hasRunDry: boolean
}

export interface InvestingTerms {
  /** A year, as a fraction. */
  investReturn: number
  investInTFSA: boolean
  income: number
  province: string
}

export const monthlyRate = (yearlyRate: number) => (1 + yearlyRate) ** (1 / 12) - 1

export const startPortfolio = (value: number): Portfolio => ({
  value,
  cost: value,
  taxPaid: 0,
  hasRunDry: false,
})

/** Takes an amount out; returns how much of it is a gain. */
function withdraw(portfolio: Portfolio, amount: number): number {
  const { value, cost } = portfolio
  const gain = value > 0 ? amount * Math.max(0, (value - cost) / value) : 0
  portfolio.cost -= amount - gain
  portfolio.value -= amount
  return gain
}

const gainsTax = (gain: number, { investInTFSA, income, province }: InvestingTerms) =>
  investInTFSA ? 0 : capitalGainsTaxOnGain(gain, income, province)

/**
 * One year of the portfolio. If the owner spends more each month, the renter invests the difference; if less, they
 * withdraw it.
 */
export function passYear(before: Portfolio, monthlyGap: number, terms: InvestingTerms): Portfolio {
  const portfolio = { ...before }
  const rate = monthlyRate(terms.investReturn)
  let realised = 0
  for (let month = 0; month < 12; month++) {
    portfolio.value *= 1 + rate
    if (monthlyGap >= 0) {
      portfolio.value += monthlyGap
      portfolio.cost += monthlyGap
      continue
    }
    if (-monthlyGap >= portfolio.value) portfolio.hasRunDry = true
    realised += withdraw(portfolio, Math.min(-monthlyGap, portfolio.value))
  }
  portfolio.cost = Math.max(0, portfolio.cost)
  const tax = Math.min(gainsTax(realised, terms), portfolio.value)
  withdraw(portfolio, tax)
  portfolio.taxPaid += tax
  return portfolio
}

/** The tax if the whole portfolio was sold now. */
export const taxOnSale = ({ value, cost }: Portfolio, terms: InvestingTerms) => gainsTax(value - cost, terms)
