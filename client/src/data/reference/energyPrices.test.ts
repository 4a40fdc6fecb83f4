import { expect, test } from 'vitest'
import { electricityPriceForProvince, gasPriceForProvince, QUEBEC_RATE_D_CENTS_PER_KWH } from './energyPrices'

test('one more kilowatt-hour with its taxes; no price where none is known', () => {
  expect(electricityPriceForProvince('MB')?.centsPerKwh).toBeCloseTo(10.989, 3)
  expect(QUEBEC_RATE_D_CENTS_PER_KWH).toBeCloseTo(12.81, 2)
  expect(gasPriceForProvince('QC')).toMatchObject({ city: 'Montréal', dollarsPerLitre: 1.849 })
  expect([
    electricityPriceForProvince('QC'),
    electricityPriceForProvince('ON'),
    gasPriceForProvince('NU'),
  ]).toEqual([undefined, undefined, undefined])
})
