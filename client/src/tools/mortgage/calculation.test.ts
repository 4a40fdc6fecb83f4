import { expect, test } from 'vitest'
import { initialValues } from '../kit/form/fields'
import { YEARS_AND_MONTHS } from '../kit/yearWords'
import { computeMortgage } from './calculation'
import { MORTGAGE_FORM, type MortgageValues, migrateMortgage, mortgageInput } from './form'

const defaults = initialValues(MORTGAGE_FORM)

/** A home for 500,000 with a down payment of 100,000, unless `changed` says otherwise. */
function mortgage(changed: Partial<MortgageValues> = {}) {
  const values = { ...defaults, homePrice: '500000', downPayment: '100000', ...changed }
  const result = computeMortgage(mortgageInput(values))
  if (!result) throw new Error('nothing to finance')
  return result
}

test.each([
  ['monthly', 2_441.57, 300],
  ['biweekly', 1_125.5, 650],
  ['weekly', 562.46, 1_300],
] as const)('400,000 over 25 years, paid %s', (frequency, payment, payments) => {
  const result = mortgage({ frequency })
  expect(result.payment).toBeCloseTo(payment, 2)
  expect(result.totalCost).toBeCloseTo(result.payment * payments + 100_000, 4)
  expect(result.years).toHaveLength(25)
  expect(result.years.at(-1)?.balance).toBe(0)
  const repaid = result.years.reduce((sum, { principal }) => sum + principal, 0)
  expect(Math.abs(repaid - 400_000)).toBeLessThan(25)
})

test('owning the home costs more than its mortgage', () => {
  const result = mortgage({ province: 'ON' })
  expect(result.yearlyCosts).toBe(14_200)
  expect(result.landTransferTax).toBeCloseTo(6_475, 6)
  expect(result.totalInterest).toBeCloseTo(332_469.78, 1)
  expect(Math.round(result.totalOwnership)).toBe(1_202_445)
})

test('below 20 % down the loan is insured', () => {
  const result = mortgage({ downPayment: '5', downMode: 'pct', province: 'ON' })
  expect(result.cmhcPremium).toBeCloseTo(19_000, 6)
  expect(result.insuredLoan).toBeCloseTo(494_000, 6)
  expect(result.payment).toBeCloseTo(3_015.33, 2)
  expect(result.cmhcPremiumTax).toBeCloseTo(1_520, 6)
  expect(mortgage({ homePrice: '1500000', downPayment: '150000' }).cmhcPremium).toBe(0)
})

test('extra payments repay the loan sooner', () => {
  const { extra, years, totalInterest } = mortgage({ extraPayment: '200' })
  expect(extra).toMatchObject({ periods: 257, periodsSaved: 43 })
  expect(extra?.interestSaved).toBeCloseTo(55_324, -1)
  expect(totalInterest).toBeCloseTo(332_469.78, 1)
  expect(years).toHaveLength(22)
  expect(years[0]).toMatchObject({ principal: 10_198, interest: 21_500 })
  expect(years.at(-1)?.balance).toBe(0)
  // The same extra amount, whether it is paid monthly or once a year.
  const yearly = mortgage({ extraPayment: '2400', extraFrequency: 'annual' })
  expect(yearly.extra?.periods).toBe(257)
  expect([0, 5, 12, 43].map(YEARS_AND_MONTHS.en)).toEqual(['0m', '5m', '1y', '3y 7m'])
  expect([0, 5, 12, 43].map(YEARS_AND_MONTHS.fr)).toEqual(['0 mois', '5 mois', '1 an', '3 ans 7 mois'])
})

test('blank is not 0', () => {
  const tax = (lttManual: string) => mortgage({ province: 'ON', lttManual }).landTransferTax
  expect(['', '  ', '0', '12000'].map(tax).map(Math.round)).toEqual([6_475, 6_475, 0, 12_000])
  const free = mortgage({ rate: '0' })
  expect(free.payment).toBeCloseTo(1_333.33, 2)
  expect(free.totalInterest).toBeCloseTo(0, 6)
  expect(mortgage({ rate: '' }).payment).toBe(free.payment)
})

test('without anything to finance there is no result', () => {
  const nothing: Partial<MortgageValues>[] = [
    { homePrice: '' },
    // A text with more digits than a number can hold.
    { homePrice: '9'.repeat(400) },
    { homePrice: '', downPayment: '20', downMode: 'pct' },
    { downPayment: '500000' },
    { amortization: '' },
    { amortization: '0' },
  ]
  for (const changed of nothing) expect(() => mortgage(changed)).toThrow('nothing to finance')
  // Figures that are still being typed must not block the page.
  expect(mortgage({ amortization: '999999999999' }).years).toHaveLength(100)
})

test('the planned sources replace the down payment that was typed', () => {
  const planned = { usePlanner: true, plFhsa: '40000', plHbp: '35000', plGift: '24999.6' }
  expect(mortgage(planned).principal).toBe(400_000)
  expect(mortgage({ usePlanner: true }).principal).toBe(500_000)
  expect(mortgage({ ...planned, usePlanner: false, downPayment: '200000' }).principal).toBe(300_000)
})

test.each([
  [{ costMode: 'abs', closingVal: '9000', propTaxVal: '4000' }, ['amt', 'amt', undefined]],
  [{ costMode: 'pct', closingVal: '2' }, ['pct', undefined, undefined]],
  [{ costMode: 'abs', closingVal: '2', closingMode: 'pct' }, ['pct', undefined, undefined]],
])('an older record says once what its costs are in: %o', (stored, units) => {
  const { closingMode, propTaxMode, maintMode } = migrateMortgage(stored)
  expect([closingMode, propTaxMode, maintMode]).toEqual(units)
})
