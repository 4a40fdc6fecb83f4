import { expect, test } from 'vitest'
import { initialValues } from '../kit/form/fields'
import { computeCapitalGain, splitProceeds } from './calculation'
import { CAPGAINS_FORM, type CapgainsValues, saleInput } from './form'

/** A property that was bought for 400,000 and sold for 600,000, unless `changed` says otherwise. */
const sale = (changed: Partial<CapgainsValues> = {}, income = 80_000, province = 'ON') =>
  saleInput(
    { ...initialValues(CAPGAINS_FORM), purchasePrice: '400000', salePrice: '600000', ...changed },
    income,
    province,
  )

test.each([
  ['a home lived in', {}, 'ON', { estimatedTax: 0, exemptGain: 170_000, netProceeds: 570_000 }],
  ['a rented one', { propertyType: 'revenue' }, 'ON', { estimatedTax: 32_873.83, taxableGain: 85_000 }],
  ['in Quebec', { propertyType: 'revenue' }, 'QC', { estimatedTax: 36_291.42, netProceeds: 533_708.58 }],
  [
    'rented in part',
    { propertyType: 'mixed', revenuePct: '30' },
    'ON',
    { estimatedTax: 7_754.7, taxablePortion: 51_000, exemptGain: 119_000, taxableGain: 25_500 },
  ],
] as const)('what a sale leaves: %s', (_, changed, province, expected) => {
  const result = computeCapitalGain(sale(changed, 80_000, province))
  expect(result).toMatchObject({ acb: 400_000, sellingCosts: 30_000, gain: 170_000 })
  for (const [name, value] of Object.entries(expected)) {
    expect(result[name as keyof typeof result], name).toBeCloseTo(value, 2)
  }
})

test('a loss is taxed nowhere', () => {
  const loss = { purchasePrice: '320000', salePrice: '300000' }
  for (const propertyType of ['primary', 'revenue', 'mixed'] as const) {
    const input = sale({ ...loss, propertyType })
    const result = computeCapitalGain(input)
    expect(result).toMatchObject({ gain: -35_000, exemptGain: 0, estimatedTax: 0, netProceeds: 285_000 })
    // Not 0%, which would be said of an income that is taxed.
    expect(result.marginalRate).toBeNull()
    expect(splitProceeds(input.salePrice, result)).toEqual({
      cost: 285_000,
      sellingCosts: 15_000,
      tax: 0,
      gain: 0,
    })
  }
})

test('the parts of a sale add up to its price', () => {
  const input = sale({ propertyType: 'revenue', improvements: '50000' })
  const parts = splitProceeds(input.salePrice, computeCapitalGain(input))
  expect(parts.cost).toBe(450_000)
  expect(Object.values(parts).reduce((sum, part) => sum + part, 0)).toBeCloseTo(600_000, 6)
})

test('blank selling costs are the usual ones, and 0 is none; income counts only when it is included', () => {
  const costs = (sellingCostPct: string) => computeCapitalGain(sale({ sellingCostPct })).sellingCosts
  expect(['', '0', '4'].map(costs)).toEqual([30_000, 0, 24_000])
  const rented = { propertyType: 'revenue' } as const
  expect(computeCapitalGain(sale({ ...rented, includeIncome: false }))).toEqual(
    computeCapitalGain(sale(rented, 0)),
  )
})
