import { expect, test } from 'vitest'
import { adjustForInflation, cpiCagr, cpiRange, purchasingPowerSeries } from './inflation'

test('money carried between years', () => {
  expect(adjustForInflation(100, 2000, 2025).result).toBeCloseTo(172.12, 2)
  expect(adjustForInflation(172.117, 2025, 2000).result).toBeCloseTo(100, 2)
  expect(adjustForInflation(100, 1850, 1850, 'NU').result).toBe(100)
  expect(() => adjustForInflation(100, 1900, 2025)).toThrow(
    'No CPI data available at all for fromYear=1900, toYear=2025',
  )
})

test.each([
  [
    'NU',
    'shelter',
    2010,
    'Shelter data unavailable for Iqaluit (Nunavut) in this range — using Iqaluit (Nunavut) all-items instead.',
  ],
  [
    'YT',
    'all-items',
    1980,
    'Whitehorse (Yukon) data unavailable for this year range — using Canada All-items.',
  ],
  ['ON', 'food', 1960, 'Ontario data unavailable for this year range — using Canada Food.'],
  ['ON', 'food', 1930, 'Requested (Ontario, Food) unavailable — using Canada all-items.'],
] as const)(
  'a series that does not reach back gives way to the nearest one: %s %s from %d',
  (region, category, from, reason) => {
    expect(adjustForInflation(1, from, 2025, region, category)).toMatchObject({
      usedFallback: true,
      fallbackReason: reason,
    })
  },
)

test('inflation of the last years, and what a dollar still buys', () => {
  expect([cpiCagr(), cpiCagr('ON'), cpiCagr('QC'), cpiCagr('AB'), cpiCagr('NU'), cpiCagr('CA', 10)]).toEqual([
    3.69, 3.65, 3.93, 3.54, 2.03, 2.63,
  ])
  const power = purchasingPowerSeries('CA', 'all-items', 2020, 2025).map((point) =>
    point.purchasingPower.toFixed(4),
  )
  expect(power).toEqual(['1.0000', '0.9675', '0.9061', '0.8721', '0.8515', '0.8343'])
  expect(purchasingPowerSeries('NU', 'food', 2010, 2025)).toEqual([])
  expect([cpiRange('CA', 'all-items'), cpiRange('NU', 'food')]).toEqual([
    { earliest: 1914, latest: 2025 },
    undefined,
  ])
})
