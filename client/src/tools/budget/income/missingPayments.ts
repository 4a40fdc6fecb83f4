import { isSamePayment } from '../../debt/carLoan'
import type { BudgetCategory } from '../form'
import { isCar, isCarPayment } from '../lines'
import { amountOf } from '../totals'

/** Dollars a month, as other calculators know them. */
export interface KnownPayments {
  /** What all debts cost. */
  debts: number
  /** The part of it that is for a car. */
  carInDebts: number
  /** The car calculator's payment, for that same car. */
  car: number
}

const DEBT_LINES = ['Debt Payments', 'Paiements de dettes']

/**
 * What can still be added to the budget's lines, so that each payment counts once: a car's may have a line of its own, or
 * be in that of the debts. `offersDebts` is false if the person doesn't see the offer of the debts.
 */
export function missingPayments(
  lines: readonly Pick<BudgetCategory, 'name' | 'amount'>[],
  { debts, carInDebts, car }: KnownPayments,
  offersDebts: boolean,
) {
  const otherDebts = debts - carInDebts
  // A line named "Car" may be for its gas: the amount tells.
  const hasCarLine = lines.some(
    (line) =>
      isCar(line.name) &&
      amountOf(line) > 0 &&
      (isCarPayment(line.name) || isSamePayment(amountOf(line), carInDebts)),
  )
  const debtLine = lines.find(({ name }) => DEBT_LINES.includes(name))
  const missingDebts = debtLine || !offersDebts ? 0 : hasCarLine ? otherDebts : debts
  // The line may be older than the car's loan, and what cards ask for changes. So the car is in it if that fits its amount
  // better.
  const isCarInDebts = debtLine
    ? amountOf(debtLine) > otherDebts + (carInDebts || car) / 2
    : missingDebts > 0 && carInDebts > 0
  return { debts: missingDebts, car: isCarInDebts || lines.some(({ name }) => isCar(name)) ? 0 : car }
}
