import { expect, test } from 'vitest'
import { capitalGainsTaxOnGain, includedGain } from './propertyGain'

test.each([
  ['a rented home', 170_000, 80_000, 'ON', 32_873.83],
  ['the same in Quebec, after the abatement', 170_000, 80_000, 'QC', 36_291.42],
  ['the rented 30 % of it', 51_000, 80_000, 'ON', 7_754.7],
  ['a loss', -35_000, 80_000, 'ON', 0],
  ['nobody knows where', 170_000, 80_000, '', 0],
  ['no number', Number.NaN, 80_000, 'ON', 0],
])('the tax on a gain: %s', (_, gain, income, province, tax) => {
  expect(capitalGainsTaxOnGain(gain, income, province)).toBeCloseTo(tax, 2)
})

test('half of a gain is income, above the threshold too', () => {
  expect([0, 170_000, 300_000].map(includedGain)).toEqual([0, 85_000, 150_000])
})
