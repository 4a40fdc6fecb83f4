/*
 * Pins the yearly fee of a portfolio and the growth that fees cost over time, including input that
 * isn't a usable number.
 */
import { expect, test } from 'vitest'
import { projectFeeDrag, summarizeFees } from './fundFees'

test('the average fee includes holdings without a fee', () => {
  const stock = { ticker: 'STOCK', value: 10_000, merPct: null }
  expect(summarizeFees([{ ticker: 'VEQT.TO', value: 10_000, merPct: 0.24 }, stock])).toEqual({
    totalValue: 20_000,
    feeBearingValue: 10_000,
    annualFee: 24,
    blendedMerPct: 0.12,
    isAverageKnown: true,
    hasUnknownFund: false,
    unknownTickers: ['STOCK'],
  })
  // A free fund, a debt and a holding without a price.
  const odd = [0, -500, Number.NaN].map((value, index) => ({ ticker: String(index), value, merPct: 0 }))
  // NaN and -500 count as 0, so the total is 0 and the average must not become 0 / 0.
  expect(summarizeFees(odd)).toMatchObject({ totalValue: 0, annualFee: 0, blendedMerPct: 0 })
})

// Year 0 is a point too, hence 26 for 25 years. A 150 % fee on 5 % growth makes the factor -0.45,
// which is held at 0, so all of the 1,050 is lost.
test.each([
  ['over 25 years', [20_000, 0.12, 7, 25], 26, 3002.81],
  ['over 10 years', [20_000, 0, 7, 10], 11, 0],
  ['that eat everything', [1000, 150, 5, 1], 2, 1050],
  ['of nothing', [Number.NaN, Number.NaN, Number.NaN, Number.NaN], 1, 0],
] as const)('what fees cost: %s', (_, [value, merPct, growthPct, years], points, cost) => {
  const { series, dragTotal } = projectFeeDrag(value, merPct, growthPct, years)
  expect(series).toHaveLength(points)
  expect(dragTotal).toBe(cost)
})
