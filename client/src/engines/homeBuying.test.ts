/*
 * Pins the sums behind buying a home: mortgage payments, land transfer tax by province, insurance
 * premiums and the smallest down payment. Most cases sit right at a tier limit or use input that
 * isn't a usable number.
 */
import { expect, test } from 'vitest'
import { landTransferTax } from './landTransferTax'
import { cmhcPremiumRate, isDownPaymentTooSmall, premiumSalesTax } from './mortgageInsurance'
import { mortgagePayment, numberOfPayments } from './mortgagePayment'

test('the payment on 400,000 over 25 years', () => {
  // 2326.42 matches interest compounded twice a year; monthly compounding would give 2338.36.
  expect([12, 26, 52].map((perYear) => mortgagePayment(400_000, 5, 25, perYear).toFixed(2))).toEqual([
    '2326.42',
    '1072.54',
    '536.02',
  ])
  // Without interest the annuity formula would be 0 / 0, so this is plainly 400,000 / 300.
  expect(mortgagePayment(400_000, 0, 25)).toBeCloseTo(1333.33, 2)
  expect([
    mortgagePayment(400_000, 5, 0.01),
    mortgagePayment(Number.NaN, 5, 25),
    numberOfPayments(25, 26),
  ]).toEqual([0, 0, 650])
})

// Codes must match as written: lower-case "on" gives 0, and so does "toString", a name that every
// plain object inherits.
test.each([
  [
    500_000,
    {
      ON: 6_475,
      BC: 8_000,
      QC: 5_610.5,
      MB: 7_650,
      AB: 500,
      SK: 1_500,
      NS: 7_500,
      NB: 5_000,
      PE: 5_000,
      NL: 2_100,
      NT: 0,
    },
  ],
  [3_100_000, { ON: 63_975, BC: 73_000, PE: 52_000, NL: 5_000 }],
  [20_000, { ON: 100, MB: 0, NL: 180, AB: 500, on: 0, toString: 0 }],
])('the tax on buying a home for %d', (price, taxes) => {
  for (const [province, tax] of Object.entries(taxes)) {
    expect(landTransferTax(price, province), province).toBeCloseTo(tax, 6)
  }
})

test('a price that isn’t a number counts as 0', () => {
  // Alberta's 500 is the same at each price tested, so it remains even here.
  expect(['ON', 'SK', 'AB'].map((province) => landTransferTax(Number.NaN, province))).toEqual([0, 0, 500])
})

test('insurance tiers begin at the exact percentage', () => {
  const rates = [0.05, 0.0999, 0.1, 0.15, 0.1999, 0.2].map((ratio) => cmhcPremiumRate(ratio, 500_000))
  expect(rates).toEqual([0.04, 0.04, 0.031, 0.028, 0.028, 0])
  // Ten percent down already earns the lower rate, and from a price of 1,500,000 there is no
  // premium at all.
  expect([1_499_999, 1_500_000].map((price) => cmhcPremiumRate(0.1, price))).toEqual([0.031, 0])
  // A price at which a floating-point tenth is slightly too small.
  expect(cmhcPremiumRate(123_456.7 / 1_234_567, 1_234_567)).toBe(0.031)
  expect(['QC', 'SK', 'BC'].map((province) => premiumSalesTax(1_000, province))).toEqual([90, 60, 0])
})

test('a home that can’t be insured needs exactly 20 % down', () => {
  // As a share of the price, this down payment comes out slightly under 0.2.
  const twentyPercent = (20 / 100) * 1_500_004
  // Rounding in the division must not reject an exact 20 %, yet a single missing cent must. Below
  // 1,500,000 even 0 down passes, as this check concerns homes that can't be insured.
  expect(isDownPaymentTooSmall(twentyPercent, 1_500_004)).toBe(false)
  expect(isDownPaymentTooSmall(twentyPercent - 0.01, 1_500_004)).toBe(true)
  expect(isDownPaymentTooSmall(0, 1_499_999)).toBe(false)
  expect(isDownPaymentTooSmall(0, Number.POSITIVE_INFINITY)).toBe(true)
})
