import { expect, test } from 'vitest'
import {
  blankZeroMinimums,
  cardMinimumPayment,
  type DebtEntry,
  minimumPaymentDue,
  suggestedMinimumPayment,
} from './minimumPayments'
import { payoffOnMinimums, summarizeMinimumsOnly } from './minimumsOnly'
import { simulateMinimumsAndInvest, simulatePayoffStrategy } from './simulation'

const card: DebtEntry = {
  id: 1,
  name: 'Card',
  balance: 5_000,
  monthlyRate: 0.1999 / 12,
  minPayment: 0,
  type: 'credit_card',
  province: 'ON',
}
const loan: DebtEntry = {
  id: 2,
  name: 'Loan',
  balance: 10_000,
  monthlyRate: 0.065 / 12,
  minPayment: 300,
  type: 'loan',
}
const line: DebtEntry = {
  id: 3,
  name: 'Line',
  balance: 2_000,
  monthlyRate: 0.01,
  minPayment: 0,
  type: 'line_of_credit',
}

test('the minimum of a credit card, in Quebec and elsewhere, never more than what is owed', () => {
  expect([cardMinimumPayment(1_000, 15, 'QC'), cardMinimumPayment(150, 2, 'QC')]).toEqual([50, 10])
  expect([cardMinimumPayment(1_000, 15, 'ON'), cardMinimumPayment(5, 0.1, 'ON')]).toEqual([25, 5.1])
  expect(minimumPaymentDue({ ...card, minPayment: 200 })).toBe(200)
  expect(minimumPaymentDue(line)).toBe(20)
})

test('what a form suggests and reads as empty', () => {
  expect(suggestedMinimumPayment('1000', '18', 'credit_card', 'ON')).toBe(25)
  expect([
    suggestedMinimumPayment('0', '18', 'credit_card'),
    suggestedMinimumPayment('10', '18', 'loan'),
  ]).toEqual([null, null])
  const rows = [
    { type: 'credit_card', minPayment: ' 0.00 ' },
    { type: 'loan', minPayment: '0' },
    { type: 'credit_card', minPayment: '' },
  ]
  expect(blankZeroMinimums(rows).map(({ minPayment }) => minPayment)).toEqual(['', '0', ''])
})

test('debts on which only the minimum is paid', () => {
  expect(payoffOnMinimums(1_000, 0, 300)).toEqual({
    months: 4,
    totalPaid: 1_000,
    interestPaid: 0,
    clears: true,
  })
  expect(payoffOnMinimums(0, 0.01, 0)).toMatchObject({ months: 0, clears: true })
  // A loan without a payment isn't repaid at no cost: it is never repaid.
  expect(payoffOnMinimums(10_000, 0.01, 0).clears).toBe(false)
  expect(payoffOnMinimums(10_000, 0, 0).clears).toBe(false)
  expect(payoffOnMinimums(10_000, 0.01, Number.NaN).clears).toBe(false)
  expect(payoffOnMinimums(10_000, 0.01, 100).clears).toBe(false)
  const exact = payoffOnMinimums(10_000, 0.01, 888.49)
  expect(exact.months).toBe(12)
  expect(exact.interestPaid).toBeCloseTo(661.85, 1)

  const summary = summarizeMinimumsOnly([card, line, loan])
  expect(summary.totalBalance).toBe(17_000)
  expect([summary.nonClearingDebts, summary.neverDecreasingDebts]).toEqual([[line], [line]])
  expect(Number.isFinite(summary.totalPaidIfMinimums)).toBe(true)
})

test('the same budget, debts first or invested', () => {
  const debtsFirst = simulatePayoffStrategy([card, loan], 200, 60, 0.07 / 12, 'avalanche', 0)
  expect(debtsFirst.debtFreeMonth).toBe(29)
  expect(debtsFirst.finalPortfolio).toBeCloseTo(20_487.26, 2)
  expect(debtsFirst.totalInterestPaid).toBeCloseTo(1_878.68, 2)
  expect(debtsFirst.points).toHaveLength(60)
  const invested = simulateMinimumsAndInvest([card, loan], 200, 60, 0.07 / 12, 0)
  expect(invested.finalPortfolio).toBeCloseTo(22_058.33, 2)
  expect(invested.finalDebt).toBeCloseTo(4_400, 2)
})

test('avalanche begins with the highest rate, snowball with the smallest balance', () => {
  const dear = { ...loan, id: 4, balance: 9_000, monthlyRate: 0.02, minPayment: 200 }
  const small = { ...loan, id: 5, balance: 1_000, monthlyRate: 0, minPayment: 50 }
  const interestOf = (strategy: 'avalanche' | 'snowball') =>
    simulatePayoffStrategy([small, dear], 100, 12, 0, strategy, 0).totalInterestPaid
  expect(interestOf('avalanche')).toBeLessThan(interestOf('snowball'))
})

test('the debt-free month can lie after the horizon, and a line of credit on its interest has none', () => {
  const short = simulatePayoffStrategy([card, loan], 200, 24, 0.07 / 12, 'snowball', 0)
  expect(short.points).toHaveLength(24)
  expect(short.debtFreeMonth).toBeGreaterThan(24)
  expect(simulateMinimumsAndInvest([line], 0, 12, 0, 0).debtFreeMonth).toBeNull()
})
