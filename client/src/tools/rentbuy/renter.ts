import { capitalGainsTaxOnGain } from '../../engines/propertyGain'

/** What the renter has put aside, and what of it is no gain. */
export interface Portfolio {
  value: number
  cost: number
  /** On the gains of what was withdrawn, since the start. */
  taxPaid: number
  /** It had to pay for more than it held. */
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

/** A year of paying in what the owner spends more each month, or of living on the portfolio for what they spend less. */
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

/** What selling the whole portfolio now would cost. */
export const taxOnSale = ({ value, cost }: Portfolio, terms: InvestingTerms) => gainsTax(value - cost, terms)
