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

const DEBT_LINES = ['Debt Payments', 'Paiements de dettes']

/** What is missing of the cars' payments by less than this part is another figure for the same cars, not another car. */
const CLOSE_ENOUGH = 0.25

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
  const unpaidForCars = carsInDebts - paidForCars
  const debtLine = lines.find(({ name }) => DEBT_LINES.includes(name))
  const missingDebts =
    debtLine || !offersDebts
      ? 0
      : otherDebts + (unpaidForCars > carsInDebts * CLOSE_ENOUGH ? unpaidForCars : 0)
  // The line may be older than the car's loan, and what debts ask for changes. So a car that is one of them is in the line
  // if that fits its amount better. For any other car, the line must be large enough.
  const leastWithCar = carsInDebts > 0 ? otherDebts + carsInDebts / 2 : Math.max(car, otherDebts + car / 2)
  const isCarInDebts = debtLine ? amountOf(debtLine) >= leastWithCar : missingDebts > 0 && carsInDebts > 0
  return { debts: missingDebts, car: isCarInDebts || carLines.length > 0 ? 0 : car }
}
