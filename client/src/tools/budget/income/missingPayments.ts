import { isCar, isSamePayment } from '../../debt/carLoan'
import type { BudgetCategory } from '../form'
import { isDebt } from '../lines'
import { amountOf } from '../totals'

/** Dollars a month, as other calculators know them. */
export interface KnownPayments {
  /** What all debts cost. */
  debts: number
  /** The part of it that is for cars. */
  carsInDebts: number
  /** The car calculator's payment, for one of those cars if there are any. */
  car: number
}

type Line = Pick<BudgetCategory, 'name' | 'amount'>

const DEBT_LINES = ['debt payments', 'paiements de dettes']

/** The person may have typed the name. */
const isDebtLine = ({ name }: Line) => DEBT_LINES.includes(name.trim().toLowerCase())

/** Payments change: up to a quarter less is taken for an older figure, more than that for a missing payment. */
const isPaid = (inBudget: number, payment: number) => inBudget >= 0.75 * payment

/**
 * What can still be added to the budget's lines, so that each payment counts once: a car's may have a line of its own, or
 * be in that of the debts. `offersDebts` is false if the person doesn't see the offer of the debts.
 */
export function missingPayments(
  lines: readonly Line[],
  { debts, carsInDebts, car }: KnownPayments,
  offersDebts: boolean,
) {
  // A line named "Car" may be for its gas: the amount tells.
  const isPayment = (line: Line) =>
    (isDebt(line.name) && !/insurance|assurance/i.test(line.name)) ||
    [carsInDebts, car].some((one) => isSamePayment(amountOf(line), one))
  const otherDebts = debts - carsInDebts
  const carLines = lines.filter(({ name }) => isCar(name))
  const paidForCars = carLines.filter(isPayment).reduce((sum, line) => sum + amountOf(line), 0)
  const missingForCars = isPaid(paidForCars, carsInDebts) ? 0 : carsInDebts - paidForCars
  const debtLine = lines.find(isDebtLine)
  // The line may be older than the car's loan: only what it has beside the other debts can be for the car.
  const isCarInDebts = debtLine
    ? isPaid(amountOf(debtLine) - otherDebts, carsInDebts || car)
    : offersDebts && carsInDebts > 0
  return {
    debts: debtLine || !offersDebts ? 0 : otherDebts + missingForCars,
    car: isCarInDebts || carLines.length > 0 ? 0 : car,
  }
}
