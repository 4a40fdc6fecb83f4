import { choice, entry } from '../kit/form/fields'
import { debtList, PAYMENT_FREQUENCIES } from './list/debts'

export const DEBT_FORM = {
  debts: debtList,
  method: choice(['avalanche', 'snowball'], 'avalanche'),
  /** Dollars each period, on top of the minimums. */
  extraPayment: entry(),
  frequency: choice(PAYMENT_FREQUENCIES, 'monthly'),
}
