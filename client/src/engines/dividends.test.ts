/*
 * Checks how a year's dividends fall into months, with made-up payers of 480 a year unless a test
 * sets another amount. A quarterly payer and one without a schedule are reused, so both ways to
 * split a year are compared.
 */
import { expect, test } from 'vitest'
import { amountInMonths, type DividendPayer, dividendBreakdown, upcomingPayments } from './dividends'

const payer = (ticker: string, months: number[], annualCad = 480): DividendPayer => ({
  ticker,
  annualCad,
  months,
})
const QUARTERLY = payer('QUARTER', [2, 5, 8, 11])
const UNKNOWN = payer('UNKNOWN', [])
const YEAR = Array.from({ length: 12 }, (_, month) => month)

// Three entries make 160 a payment, so month 11, listed twice, pays 320.
test.each([
  ['in the months of its schedule', QUARTERLY, [0, 0, 120, 0, 0, 120, 0, 0, 120, 0, 0, 120]],
  ['evenly without a schedule', UNKNOWN, YEAR.map(() => 40)],
  ['twice in one month', payer('TWICE', [5, 11, 11]), [0, 0, 0, 0, 0, 160, 0, 0, 0, 0, 0, 320]],
])('a holding pays %s', (_, holding, byMonth) => {
  expect(YEAR.map((month) => amountInMonths(holding, [month]))).toEqual(byMonth)
  expect(amountInMonths(holding, YEAR)).toBe(480)
})

test('a breakdown names the holdings that pay, the largest payment first', () => {
  // Both amounts are 120 (480 × 3 / 12, and one payment of four), and the stable sort keeps ties
  // in input order. DUST is under the listing limit and missing from the total too.
  expect(dividendBreakdown([UNKNOWN, QUARTERLY, payer('DUST', [2], 0.004)], [0, 1, 2])).toEqual({
    payments: [
      { ticker: 'UNKNOWN', amount: 120 },
      { ticker: 'QUARTER', amount: 120 },
    ],
    total: 240,
  })
  expect(dividendBreakdown([QUARTERLY], [0])).toEqual({ payments: [], total: 0 })
})

test('the next payments, also those in the next year', () => {
  const payers = [payer('HALF', [0, 6]), QUARTERLY, payer('NOW', [10]), UNKNOWN, payer('DUST', [11], 0.009)]
  const next = (month: number) =>
    upcomingPayments(payers, month).map(({ ticker, nextMonth }) => `${ticker} ${nextMonth}`)
  // HALF has no month from 10 on, so it wraps to month 0, two months ahead and thus after QUARTER.
  expect(next(10)).toEqual(['NOW 10', 'QUARTER 11', 'HALF 0'])
  expect(next(4)).toEqual(['QUARTER 5', 'HALF 6', 'NOW 10'])
  expect(upcomingPayments([QUARTERLY], 0)[0]?.amount).toBe(120)
})
