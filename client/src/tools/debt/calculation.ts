import { type DebtEntry, monthMinimumPayment } from '../../engines/debts/minimumPayments'
import type { PayoffStrategy } from '../../engines/debts/simulation'
import { isCountable, type PaymentFrequency, PERIODS_PER_YEAR, totalMinimums } from './list/debts'

export interface PayoffPlan {
  debts: readonly DebtEntry[]
  method: PayoffStrategy
  /** Dollars on top of the minimums, each time. */
  extra: number
  /** How often the extra payment is made. */
  frequency: PaymentFrequency
}

/** What is owed on each debt, in dollars, under the key of its line in the chart. */
export interface BalancePoint {
  /** Months from now; a week is a part of one. */
  t: number
  [line: `debt-${string}`]: number
}

export interface DebtPayoff {
  /** Whole months until nothing is owed. */
  months: number
  neverClears: boolean
  totalInterest: number
  /** Dollars a month: the minimums of today. */
  minimums: number
  /** Dollars a month: these minimums and the extra payment. */
  totalMonthly: number
  /**
   * Whether somebody who pays only what is due each month, and the extra payment, would pay less than the plan in some
   * month, and so take longer or pay more interest: the minimum of a card falls with its balance, and a debt that is
   * gone has none.
   */
  needsTotalMonthly: boolean
  /**
   * The debts in the order in which the extra money goes to them, each with its last month. One further down can be gone
   * first.
   */
  order: { id: DebtEntry['id']; name: string; months: number }[]
  points: BalancePoint[]
}

/** A hundred years. A debt that still exists by then counts as never paid off. */
export const NEVER_MONTHS = 1_200
const CHART_STEPS = 36

const ORDERS: Record<PayoffStrategy, (a: DebtEntry, b: DebtEntry) => number> = {
  avalanche: (a, b) => b.monthlyRate - a.monthlyRate,
  snowball: (a, b) => a.balance - b.balance,
}

interface OpenDebt {
  terms: DebtEntry
  balance: number
  /** The period in which it was paid off. */
  clearedIn?: number
}

const isCleared = ({ balance }: OpenDebt) => balance <= 0.01

export const lineOf = (id: DebtEntry['id']) => `debt-${id}` as const

/**
 * Interest, every minimum, then the rest of the budget to one debt after the other. Returns the interest, and what was
 * paid from that rest.
 */
function payPeriod(debts: readonly OpenDebt[], budget: number, monthsInPeriod: number) {
  let available = budget
  let interestOfAll = 0
  const pay = (debt: OpenDebt, amount: number) => {
    const paid = Math.min(amount, debt.balance, available)
    debt.balance -= paid
    available -= paid
  }
  for (const debt of debts) {
    if (debt.balance <= 0) continue
    const monthInterest = debt.balance * debt.terms.monthlyRate
    const minimum = monthMinimumPayment(debt.terms, debt.balance + monthInterest, monthInterest)
    debt.balance += monthInterest * monthsInPeriod
    interestOfAll += monthInterest * monthsInPeriod
    pay(debt, minimum * monthsInPeriod)
  }
  const aboveMinimums = available
  for (const debt of debts) pay(debt, available)
  return { interest: interestOfAll, paidAboveMinimums: aboveMinimums - available }
}

/**
 * Simulates one payment after the other until nothing is owed. The order of the debts is fixed at the start. The
 * minimum of a debt that is paid off then goes to the next one. Null if there are no debts.
 */
export function simulateDebtPayoff({ debts, method, extra, frequency }: PayoffPlan): DebtPayoff | null {
  if (debts.length === 0) return null
  const monthsBetweenExtras = 12 / PERIODS_PER_YEAR[frequency]
  // Interest and minimums fall due each month, also when the extra payment comes once a year.
  const monthsInPeriod = Math.min(1, monthsBetweenExtras)
  const periodsBetweenExtras = monthsBetweenExtras / monthsInPeriod
  const minimums = totalMinimums(debts)
  const open = debts.toSorted(ORDERS[method]).map((terms): OpenDebt => ({ terms, balance: terms.balance }))
  const balances = () => open.map(({ balance }) => balance)
  const history = [balances()]
  const mostPeriods = Math.ceil(NEVER_MONTHS / monthsInPeriod)
  let totalInterest = 0
  let needsTotalMonthly = false
  let periods = 0
  while (!open.every(isCleared) && balances().every(Number.isFinite) && periods < mostPeriods) {
    periods++
    const extraNow = periods % periodsBetweenExtras === 0 ? extra : 0
    const { interest, paidAboveMinimums } = payPeriod(
      open,
      minimums * monthsInPeriod + extraNow,
      monthsInPeriod,
    )
    totalInterest += interest
    // Less than a cent comes from rounding.
    if (paidAboveMinimums > extraNow + 0.01) needsTotalMonthly = true
    for (const debt of open) if (isCleared(debt)) debt.clearedIn ??= periods
    if (balances().every(isCountable)) history.push(balances())
  }

  const neverClears = !open.every(isCleared)
  const monthsAfter = (period: number | undefined) =>
    period === undefined ? NEVER_MONTHS : Math.round(period * monthsInPeriod)
  const step = Math.max(1, Math.ceil((history.length - 1) / CHART_STEPS))
  return {
    months: monthsAfter(neverClears ? undefined : periods),
    neverClears,
    totalInterest,
    minimums,
    totalMonthly: minimums + extra / monthsBetweenExtras,
    needsTotalMonthly,
    order: open.map(({ terms: { id, name }, clearedIn }) => ({ id, name, months: monthsAfter(clearedIn) })),
    points: history.flatMap((owed, period) => {
      if (period % step !== 0 && period !== history.length - 1) return []
      const lines = open.map(({ terms }, index) => [lineOf(terms.id), Math.round(owed[index] ?? 0)])
      return [{ ...Object.fromEntries(lines), t: period * monthsInPeriod }]
    }),
  }
}
