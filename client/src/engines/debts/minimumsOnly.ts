import { cardMinimumPayment, type DebtEntry, type DebtType, minimumPaymentDue } from './minimumPayments'

export interface MinimumsPayoff {
  months: number
  totalPaid: number
  interestPaid: number
  /** False when the debt is never repaid; the figures are infinite then. */
  clears: boolean
}

/** A hundred years: a debt that isn't repaid by then counts as never repaid. */
const MAX_MONTHS = 1_200
const NEVER: MinimumsPayoff = {
  months: Number.POSITIVE_INFINITY,
  totalPaid: Number.POSITIVE_INFINITY,
  interestPaid: Number.POSITIVE_INFINITY,
  clears: false,
}
const AT_ONCE: MinimumsPayoff = { months: 0, totalPaid: 0, interestPaid: 0, clears: true }

function payOffCard(start: number, monthlyRate: number, payment: number, province?: string): MinimumsPayoff {
  let balance = start
  let totalPaid = 0
  for (let months = 1; months <= MAX_MONTHS; months++) {
    const interest = balance * monthlyRate
    const owed = balance + interest
    const paid = Math.min(owed, Math.max(cardMinimumPayment(balance, interest, province), payment))
    balance = owed - paid
    totalPaid += paid
    if (balance <= 0.01) return { months, totalPaid, interestPaid: totalPaid - start, clears: true }
  }
  return NEVER
}

function payOffLoan(start: number, monthlyRate: number, payment: number): MinimumsPayoff {
  if (!(payment > 0)) return NEVER
  if (monthlyRate <= 0) {
    return { months: Math.ceil(start / payment), totalPaid: start, interestPaid: 0, clears: true }
  }
  if (payment <= start * monthlyRate) return NEVER
  const months = Math.ceil(-Math.log(1 - (start * monthlyRate) / payment) / Math.log(1 + monthlyRate))
  let balance = start
  let totalPaid = 0
  for (let month = 0; month < months && balance > 0; month++) {
    balance *= 1 + monthlyRate
    const paid = Math.min(payment, balance)
    balance -= paid
    totalPaid += paid
  }
  return { months, totalPaid, interestPaid: totalPaid - start, clears: true }
}

/** How long a debt lasts when only its minimum is paid. */
export function payoffOnMinimums(
  balance: number,
  monthlyRate: number,
  payment: number,
  type: DebtType = 'loan',
  province?: string,
): MinimumsPayoff {
  if (balance <= 0) return AT_ONCE
  if (type === 'line_of_credit' && payment <= balance * monthlyRate) return NEVER
  return type === 'credit_card'
    ? payOffCard(balance, monthlyRate, payment, province)
    : payOffLoan(balance, monthlyRate, payment)
}

export interface MinimumsOnlySummary {
  totalBalance: number
  /** The sum for the debts that will be repaid. */
  totalPaidIfMinimums: number
  totalInterestIfMinimums: number
  nonClearingDebts: DebtEntry[]
  /** Debts whose minimum doesn't cover more than the interest. */
  neverDecreasingDebts: DebtEntry[]
}

export function summarizeMinimumsOnly(debts: readonly DebtEntry[]): MinimumsOnlySummary {
  const summary: MinimumsOnlySummary = {
    totalBalance: 0,
    totalPaidIfMinimums: 0,
    totalInterestIfMinimums: 0,
    nonClearingDebts: [],
    neverDecreasingDebts: [],
  }
  for (const debt of debts) {
    const { balance, monthlyRate } = debt
    const payoff = payoffOnMinimums(balance, monthlyRate, debt.minPayment, debt.type, debt.province)
    summary.totalBalance += balance
    if (payoff.clears) {
      summary.totalPaidIfMinimums += payoff.totalPaid
      summary.totalInterestIfMinimums += payoff.interestPaid
    } else {
      summary.nonClearingDebts.push(debt)
      if (minimumPaymentDue(debt) <= balance * monthlyRate) summary.neverDecreasingDebts.push(debt)
    }
  }
  return summary
}
