// The results of the examples, worked out by the calculators' own engines. These are large compared with the start of
// the page, so this file is loaded only when a figure is needed.
import { DEFAULT_CARD_RATE_PCT, DEFAULT_RETURN_PCT } from '../../../data/calculatorDefaults'
import { simulatePayoffStrategy } from '../../../engines/debts/simulation'
import { calculatePayroll } from '../../../engines/payroll'
import { projectSimpleFire } from '../../../engines/retirement/fireProjection'
import { MORTGAGE_PAYMENT } from './mortgage'

const LANDING_FIRE_EXAMPLE = { age: 28, portfolio: 60_000, monthly: 1_500, adjExpenses: 48_000 }
const LANDING_DEBT_EXAMPLE = { balance: 8_000, minPayment: 170, extra: 330 }
const LANDING_PAYROLL_EXAMPLE = { gross: 65_000, province: 'QC' } as const

const NEVER_RETIRED_AGE = 100

function computeFireExample() {
  const plan = { ...LANDING_FIRE_EXAMPLE, ratePercent: DEFAULT_RETURN_PCT, inflationPercent: 0 }
  return projectSimpleFire(plan).retirementAge ?? NEVER_RETIRED_AGE
}

function monthsToPayOff() {
  const { balance, minPayment, extra } = LANDING_DEBT_EXAMPLE
  const monthlyRate = DEFAULT_CARD_RATE_PCT / 100 / 12
  const card = { id: 1, name: 'Card', balance, monthlyRate, minPayment, type: 'credit_card' } as const
  return simulatePayoffStrategy([card], extra, 60, 0, 'avalanche', 0).debtFreeMonth ?? 0
}

function netMonthlyPay() {
  const { gross, province } = LANDING_PAYROLL_EXAMPLE
  return Math.round(calculatePayroll(gross, province, 'annual').netAnnual / 12)
}

export const EXAMPLE_FIGURES = {
  /** Dollars a month. */
  mortgage: MORTGAGE_PAYMENT,
  /** An age. */
  fire: computeFireExample(),
  /** Months. */
  debt: monthsToPayOff(),
  /** Dollars a month. */
  payroll: netMonthlyPay(),
}

export type ExampleFigures = typeof EXAMPLE_FIGURES
