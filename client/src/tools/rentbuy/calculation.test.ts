import { expect, test } from 'vitest'
import { initialValues } from '../kit/form/fields'
import { computeRentVsBuy } from './calculation'
import { RENTBUY_FORM, type RentBuyValues, rentBuyInput } from './form'

const PERSON = { annualIncome: '80000', province: 'ON', sharedReturnRate: '', sharedInflationRate: '' }
const BASE = {
  ...initialValues(RENTBUY_FORM),
  homePrice: '500000',
  downAmt: '100000',
  monthlyRent: '2000',
  inflation: '2.5',
}
const compare = (values: Partial<RentBuyValues> = {}, person: Partial<typeof PERSON> = {}, income = '') =>
  computeRentVsBuy(rentBuyInput({ ...BASE, ...values }, { ...PERSON, ...person }, income))

const DEAR_RENT = { scenario: 'B', homePrice: '300000', downAmt: '300000', monthlyRent: '3500' } as const

test.each<[string, Partial<RentBuyValues>, buySide: number, rentSide: number, year: number | null]>([
  ['a home to live in', {}, 994_545, 1_353_995, null],
  ['a tax-free portfolio', { investInTFSA: true }, 994_545, 1_652_845, null],
  ['a poor return', { investReturn: '3' }, 994_545, 723_521, 12],
  ['a home that one has', { scenario: 'C' }, 994_545, 1_296_849, null],
  ['a home to let, without rent', { scenario: 'B', rentalIncome: '0' }, 869_668, 1_353_995, null],
  // Anyone who rents out the whole home pays rent for another one.
  ['with a little', { scenario: 'B', rentalIncome: '300' }, 1_179_205, 3_265_402, null],
  ['with more', { scenario: 'B', rentalIncome: '1000' }, 1_901_459, 3_265_402, null],
  ['with the rent that one pays', { scenario: 'B', rentalIncome: '2000' }, 2_903_393, 3_265_402, null],
  ['with much more', { scenario: 'B', rentalIncome: '3500' }, 4_109_555, 3_265_402, 4],
  [
    'with a room for oneself',
    { scenario: 'B', rentalIncome: '1000', ownerOccupiedPct: '1' },
    1_902_883,
    1_353_995,
    6,
  ],
  ['rent that isn’t received in this comparison', { rentalIncome: '1000' }, 994_545, 1_353_995, null],
  ['a dear rent', DEAR_RENT, 527_969, 0, 2],
  ['and one dollar a month received', { ...DEAR_RENT, rentalIncome: '1' }, 529_001, 2_190_486, null],
])('both sides after 25 years: %s', (_, values, buySide, rentSide, year) => {
  const result = compare(values)
  expect([result.finalBuyRentalNWNet, result.final.rentNWAfterTax]).toEqual([buySide, rentSide])
  expect(result.finalDiff).toBe(buySide - rentSide)
  expect(result.breakEvenYear).toBe(year)
})

test('the day of the decision', () => {
  const start = (values: Partial<RentBuyValues>) => {
    const { buyNWNet, rentNWAfterTax, diff } = compare(values).rows[0] ?? {}
    return [buyNWNet, rentNWAfterTax, diff]
  }
  expect(start({})).toEqual([61_025, 114_975, -53_950])
  expect(start({ scenario: 'C' })).toEqual([500_000, 475_000, 25_000])
  expect(start({ scenario: 'C', includeSellingCosts: false })).toEqual([500_000, 500_000, 0])
})

test('the year that is named is the one in which the lead changes, whichever side takes it', () => {
  const keeping = { scenario: 'C', monthlyRent: '2600', rentIncrease: '0' } as const
  const { rows, breakEvenYear, verdictBuyWins } = compare(keeping)
  expect(verdictBuyWins).toBe(false)
  expect(breakEvenYear).toBeGreaterThan(1)
  expect(rows.slice(1).findIndex(({ diff }) => diff < 0) + 1).toBe(breakEvenYear)
  expect(compare({ scenario: 'C', monthlyRent: '5000' })).toMatchObject({
    verdictBuyWins: true,
    breakEvenYear: null,
  })
})

test('a purchase', () => {
  expect(compare({ downAmt: '25000' })).toMatchObject({
    cmhcPremium: 19_000,
    cmhcPremiumTax: 1_520,
    ltt: 6_475,
  })
  expect(compare({ downAmt: '25000' }).monthlyMortgage).toBeCloseTo(3015.33, 2)
  expect(compare({ lttManual: '0' })).toMatchObject({ ltt: 0, lttComputed: 6_475 })
  // A down payment above the price counts as the price.
  expect(compare({ downAmt: '4000000' })).toMatchObject({ downPayment: 500_000, monthlyMortgage: 0 })
  expect(compare({ scenario: 'C' })).toMatchObject({ monthlyMortgage: 0, downPayment: 0, upfrontCost: 0 })
})

test.each<[string, Partial<RentBuyValues>, Partial<typeof PERSON>, string[]]>([
  [
    '5 % exactly, of a price at which its share falls short',
    { homePrice: '500003', downAmt: '5', downMode: 'pct' },
    {},
    [],
  ],
  ['less than that', { downAmt: '24999' }, {}, ['lowDownPayment']],
  ['no province', {}, { province: '' }, ['noProvince']],
  ['nor one needed', { scenario: 'C' }, { province: '' }, []],
  ['rent received, and no income', { rentalIncome: '500' }, { annualIncome: '0' }, ['noIncome']],
  ['a home to let', { scenario: 'B' }, {}, ['noAllowance']],
  ['that the owner has to themselves', { scenario: 'B', ownerOccupiedPct: '100' }, {}, []],
  ['a rent that eats the portfolio', { monthlyRent: '9000' }, {}, ['runDry']],
])('warnings: %s', (_, values, person, warnings) => {
  expect(compare(values, person).warnings).toEqual(warnings)
})

test('the income typed here counts while the profile has none', () => {
  const rented = { scenario: 'B', rentalIncome: '4000' } as const
  const withProfile = compare(rented).finalAfterTaxRentalMonthly
  expect(compare(rented, { annualIncome: '0' }, '80000').finalAfterTaxRentalMonthly).toBe(withProfile)
  expect(compare(rented, { annualIncome: '' }).finalAfterTaxRentalMonthly).toBeGreaterThan(withProfile)
})

test('blank takes the default, and zero stays zero', () => {
  const payment = (mortgageRate: string) => compare({ mortgageRate }).monthlyMortgage
  expect(payment('')).toBe(payment('5'))
  expect(payment('0')).toBeCloseTo(400_000 / 300, 6)
  expect(
    ['', '0', '3', '7.6', '80'].map((amortization) => compare({ amortization }).rows.length - 1),
  ).toEqual([25, 25, 5, 8, 50])
})

test('no text makes the figures run out of numbers', () => {
  const texts = ['1e308', '9'.repeat(400), '-150', 'abc', '.']
  for (const text of texts) {
    const typed = Object.fromEntries(
      Object.entries(BASE).map(([name, value]) => [
        name,
        typeof value === 'string' && !/Mode|scenario|province/.test(name) ? text : value,
      ]),
    )
    const { final, avgMonthlyCostRent } = compare({ ...typed, scenario: 'B' })
    expect([...Object.values(final), avgMonthlyCostRent].every(Number.isFinite), text).toBe(true)
  }
})
