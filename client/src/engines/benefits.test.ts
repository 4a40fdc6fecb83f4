import { expect, test } from 'vitest'
import { cppPensionAnnual, gisAnnual, oasAnnual, qppPensionAnnual } from './benefits'

test('Old Age Security by age, deferral and income', () => {
  const at = (age: number, netIncome = 0, deferredMonths = 0) => oasAnnual({ age, netIncome, deferredMonths })
  expect(at(64)).toBe(0)
  expect(at(65)).toBeCloseTo(8_907.72, 2)
  expect(at(75)).toBeCloseTo(9_798.48, 2)
  expect(at(65, 0, 100)).toBeCloseTo(8_907.72 * 1.36, 2)
  expect(at(65, 105_323)).toBeCloseTo(8_907.72 - 1_500, 2)
  expect(at(65, 400_000)).toBe(0)
})

test('a pension that starts early, late, or after few years', () => {
  const cpp = (startAge: number, contributoryYears?: number) =>
    cppPensionAnnual({ startAge, contributoryYears })
  expect(cpp(65, 47)).toBe(18_092)
  expect(cpp(65)).toBeCloseTo((18_092 * 35) / 47, 6)
  expect(cpp(60, 47)).toBeCloseTo(18_092 * 0.64, 6)
  expect(cpp(55, 47)).toBe(cpp(60, 47))
  expect(cpp(75, 47)).toBeCloseTo(18_092 * 1.42, 6)
  expect(cpp(65, 0)).toBe(0)
  const qpp = (startAge: number, contributoryYears: number) =>
    qppPensionAnnual({ startAge, contributoryYears })
  expect(qpp(72, 47)).toBeCloseTo(18_092 * 1.588, 6)
  expect(qpp(60, 47)).toBeCloseTo(18_092 * 0.64, 6)
  expect(qpp(60, 23.5)).toBeCloseTo(9_046 * 0.67, 6)
})

test('the Guaranteed Income Supplement falls to nothing at the cutoff', () => {
  const single = (otherIncome: number) => gisAnnual({ maritalStatus: 'single', otherIncome })
  expect([0, 10_884, 21_768].map((income) => Math.round(single(income)))).toEqual([13_043, 6_521, 0])
  const couple = gisAnnual({ maritalStatus: 'married', otherIncome: 4_376, spouseIncome: 10_000 })
  expect(couple).toBeCloseTo((654.23 * 12) / 2, 6)
})
