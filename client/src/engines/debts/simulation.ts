// Month by month, the same budget spent in two ways: debts first, or only their minimums and the rest invested.
import { type DebtEntry, minimumPaymentDue, monthMinimumPayment } from './minimumPayments'

/** The simulations look this far ahead for the month in which the last debt is gone. */
export const DEBT_SIMULATION_MAX_MONTHS = 1_200

export interface DebtSimulationPoint {
  /** The first month is 1. */
  month: number
  portfolio: number
  totalDebt: number
  netWorth: number
  interestPaidCumulative: number
}

export interface DebtSimulation {
  points: DebtSimulationPoint[]
  totalInterestPaid: number
  finalPortfolio: number
  finalDebt: number
  finalNetWorth: number
  /** Can lie after the horizon; null when the debts are never all repaid. */
  debtFreeMonth: number | null
}

interface OpenDebt {
  terms: DebtEntry
  /** What is owed, this month's interest included. */
  balance: number
  interest: number
}

/** Pays the debts from the month's budget, and returns what is left to invest. */
type PayMonth = (debts: OpenDebt[], budget: number) => number

const pay = (debt: OpenDebt, amount: number) => {
  const paid = Math.min(amount, debt.balance)
  debt.balance -= paid
  return paid
}

const minimumOf = ({ terms, balance, interest }: OpenDebt) => monthMinimumPayment(terms, balance, interest)

function simulate(
  entries: readonly DebtEntry[],
  extraPerMonth: number,
  horizonMonths: number,
  monthlyReturn: number,
  startingPortfolio: number,
  payMonth: PayMonth,
): DebtSimulation {
  const budget = entries.reduce((sum, debt) => sum + minimumPaymentDue(debt), extraPerMonth)
  const debts = entries.map((terms): OpenDebt => ({ terms, balance: terms.balance, interest: 0 }))
  const points: DebtSimulationPoint[] = []
  let portfolio = startingPortfolio
  let interestPaidCumulative = 0
  let debtFreeMonth: number | null = null

  for (let month = 1; month <= Math.max(horizonMonths, DEBT_SIMULATION_MAX_MONTHS); month++) {
    for (const debt of debts) {
      debt.interest = debt.balance > 0 ? debt.balance * debt.terms.monthlyRate : 0
      debt.balance += debt.interest
      interestPaidCumulative += debt.interest
    }
    const toInvest = payMonth(
      debts.filter(({ balance }) => balance > 0),
      budget,
    )
    portfolio = portfolio * (1 + monthlyReturn) + toInvest
    const totalDebt = debts.reduce((sum, { balance }) => sum + Math.max(0, balance), 0)
    if (totalDebt <= 0) debtFreeMonth ??= month
    if (month <= horizonMonths) {
      points.push({ month, portfolio, totalDebt, netWorth: portfolio - totalDebt, interestPaidCumulative })
    } else if (debtFreeMonth !== null) break
  }

  const last = points.at(-1)
  return {
    points,
    totalInterestPaid: last?.interestPaidCumulative ?? 0,
    finalPortfolio: last?.portfolio ?? startingPortfolio,
    finalDebt: last?.totalDebt ?? 0,
    finalNetWorth: last?.netWorth ?? startingPortfolio,
    debtFreeMonth,
  }
}

export type PayoffStrategy = 'avalanche' | 'snowball'

const ORDERS: Record<PayoffStrategy, (a: OpenDebt, b: OpenDebt) => number> = {
  avalanche: (a, b) => b.terms.monthlyRate - a.terms.monthlyRate,
  snowball: (a, b) => a.balance - b.balance,
}

/** Pays every minimum, then the rest to one debt after the other. Once all are repaid, the budget is invested. */
export function simulatePayoffStrategy(
  debts: readonly DebtEntry[],
  extraPerMonth: number,
  horizonMonths: number,
  monthlyReturn: number,
  strategy: PayoffStrategy,
  startingPortfolio: number,
): DebtSimulation {
  return simulate(debts, extraPerMonth, horizonMonths, monthlyReturn, startingPortfolio, (open, budget) => {
    const ordered = open.slice().sort(ORDERS[strategy])
    let left = budget
    for (const debt of ordered) left -= pay(debt, Math.min(minimumOf(debt), left))
    for (const debt of ordered) left -= pay(debt, left)
    return left
  })
}

/** The minimums only; the rest of the budget is invested from the first month on. */
export function simulateMinimumsAndInvest(
  debts: readonly DebtEntry[],
  extraPerMonth: number,
  horizonMonths: number,
  monthlyReturn: number,
  startingPortfolio: number,
): DebtSimulation {
  return simulate(debts, extraPerMonth, horizonMonths, monthlyReturn, startingPortfolio, (open, budget) => {
    const paid = open.reduce((sum, debt) => sum + pay(debt, minimumOf(debt)), 0)
    return Math.max(0, budget - paid)
  })
}
