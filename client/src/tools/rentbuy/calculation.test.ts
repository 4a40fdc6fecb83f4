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

test('both sides after 25 years', () => {
  const situations: Record<string, Partial<RentBuyValues>> = {
    'a home to live in': {},
    'a tax-free portfolio': { investInTFSA: true },
    'a poor return': { investReturn: '3' },
    'a home that one has': { scenario: 'C' },
    'a home to let, without rent': { scenario: 'B', rentalIncome: '0' },
    // Anyone who rents out the whole home pays rent for another one.
    'with a little': { scenario: 'B', rentalIncome: '300' },
    'with more': { scenario: 'B', rentalIncome: '1000' },
    'with the rent that one pays': { scenario: 'B', rentalIncome: '2000' },
    'with much more': { scenario: 'B', rentalIncome: '3500' },
    'with a room for oneself': { scenario: 'B', rentalIncome: '1000', ownerOccupiedPct: '1' },
    'rent that isn’t received in this comparison': { rentalIncome: '1000' },
    'a dear rent': DEAR_RENT,
    'and one dollar a month received': { ...DEAR_RENT, rentalIncome: '1' },
  }
  const outcomes = Object.entries(situations).map(([name, values]) => {
    const { finalBuyRentalNWNet, final, finalDiff, breakEvenYear } = compare(values)
    expect(finalDiff, name).toBe(finalBuyRentalNWNet - final.rentNWAfterTax)
    return `${name}: ${finalBuyRentalNWNet}, ${final.rentNWAfterTax}, year ${breakEvenYear}`
  })
  expect(outcomes).toMatchInlineSnapshot(`
    [
      "a home to live in: 994545, 1353995, year null",
      "a tax-free portfolio: 994545, 1652845, year null",
      "a poor return: 994545, 723521, year 12",
      "a home that one has: 994545, 1296849, year null",
      "a home to let, without rent: 883678, 1353995, year null",
      "with a little: 1193215, 3265402, year null",
      "with more: 1915469, 3265402, year null",
      "with the rent that one pays: 2917403, 3265402, year null",
      "with much more: 4123565, 3265402, year 4",
      "with a room for oneself: 1916753, 1353995, year 5",
      "rent that isn’t received in this comparison: 994545, 1353995, year null",
      "a dear rent: 535793, 0, year 2",
      "and one dollar a month received: 536825, 2190486, year null",
    ]
  `)
})

test('a rented home’s gain is taxed without what its sale costs', () => {
  const tax = (values: Partial<RentBuyValues> = {}) =>
    compare({ scenario: 'B', ...values }, { annualIncome: '110000' }).final.homeGainTax
  expect([tax(), tax({ includeSellingCosts: false })]).toEqual([117_700, 131_710])
  // No tax is saved where the costs are greater than the gain.
  expect(tax({ appreciation: '0.1' })).toBe(0)
})

test('whether renting wins only with the savings invested, and what they are in the first year', () => {
  const rests = (values: Partial<RentBuyValues>) => {
    const { verdictBuyWins, buyWinsIfSpent, savedByRenting } = compare(values)
    return !verdictBuyWins && [buyWinsIfSpent, Math.round(savedByRenting)]
  }
  expect(rests({})).toEqual([true, 1600])
  // Half of the price, invested, is enough by itself.
  expect(rests({ downAmt: '250000' })).toEqual([false, 684])
  // It wouldn't be, without what a dearer rent takes out of it later.
  expect(rests({ downAmt: '220000', monthlyRent: '2400' })).toEqual([true, 467])
  expect(rests({ scenario: 'B', rentalIncome: '300', ownerOccupiedPct: '60' })).toEqual([true, 1300])
  expect(rests({ scenario: 'B', rentalIncome: '2000' })).toEqual([true, 1800])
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
