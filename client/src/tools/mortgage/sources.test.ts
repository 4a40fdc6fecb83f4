import { expect, test } from 'vitest'
import { computeDownPaymentSources } from './sources'

const none = {
  fhsa: 0,
  hbp: 0,
  hbpYears: 15,
  familyLoan: 0,
  familyYears: 5,
  familyRatePercent: 0,
  tfsaCash: 0,
  gift: 0,
  other: 0,
}

test.each([
  ['nothing', {}, 0],
  ['an RRSP withdrawal', { hbp: 35_000 }, 194.44],
  ['no years given', { hbp: 35_000, hbpYears: 0 }, 194.44],
  ['more years than allowed', { hbp: 35_000, hbpYears: 20 }, 194.44],
  ['a family loan with interest', { familyLoan: 10_000, familyRatePercent: 4 }, 200],
  ['one without', { familyLoan: 10_000 }, 166.67],
  ['a loan for less than a year', { familyLoan: 1_200, familyYears: 0.4 }, 100],
])('what is repaid each month: %s', (_, sources, monthly) => {
  expect(computeDownPaymentSources({ ...none, ...sources }).repaidPerMonth).toBeCloseTo(monthly, 2)
})

test('sources add up, and loans are nobody’s own money', () => {
  const sources = { ...none, fhsa: 45_000, hbp: 30_000, familyLoan: 10_000, gift: 5_000, other: -1 }
  expect(computeDownPaymentSources(sources)).toMatchObject({ total: 90_000, ownMoney: 50_000 })
})
