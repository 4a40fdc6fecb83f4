import { DEFAULT_RETURN_PCT } from '../../data/calculatorDefaults'
import { debtList, PAYMENT_FREQUENCIES } from '../debt/list/debts'
import { choice, entry } from '../kit/form/fields'

export const DEFAULT_YEARS = 20

export const DEBT_INVEST_FORM = {
  debts: debtList,
  /** Dollars each period, on top of the minimums. */
  extraBudget: entry(),
  method: choice(['avalanche', 'snowball', 'minimumOnly'], 'avalanche'),
  frequency: choice(PAYMENT_FREQUENCIES, 'monthly'),
  /** Percent a year; it can be negative. */
  investReturn: entry(String(DEFAULT_RETURN_PCT)),
  /** Dollars. */
  startPortfolio: entry(),
  years: entry(String(DEFAULT_YEARS)),
}
