import { expect, test } from 'vitest'
import { governmentIncomeAtAge } from './governmentIncome'
import { percentileOfSorted, successPercent, summarizePaths } from './monteCarlo'
import { finiteOr, MONTE_CARLO_DEFAULT_SEED, mulberry32, normalGenerator } from './randomDraws'

const take = (generator: () => number, count: number) => Array.from({ length: count }, generator)

test('the same seed always gives the same draws', () => {
  expect(take(mulberry32(1), 3)).toEqual([0.6270739405881613, 0.002735721180215478, 0.5274470399599522])
  expect(take(mulberry32(2 ** 32 + 1), 2)).toEqual(take(mulberry32(1), 2))
  expect(take(mulberry32(-1), 2)).toEqual(take(mulberry32(2 ** 32 - 1), 2))
  const normal = take(normalGenerator(mulberry32(MONTE_CARLO_DEFAULT_SEED)), 3)
  expect(normal[0]).toBeCloseTo(1.1261880167898186, 14)
  expect(normal[1]).toBeCloseTo(0.8838435094571454, 14)
  expect(normal[2]).toBeCloseTo(0.7709155040814034, 14)
})

test.each([
  [[], 50, 0],
  [[7], 90, 7],
  [[1, 2, 3, 4], 10, 1.3],
  [[10, 20], 50, 15],
  [[1, 2, 3, 4, 5], 25, 2],
  [[1, 2, 3], 100, 3],
])('of %j the percentile %d is %d', (values, p, expected) => {
  expect(percentileOfSorted(values, p)).toBeCloseTo(expected, 12)
})

test('a simulation is summed up by age, and by the paths that ran out', () => {
  const columns = () => [Float64Array.of(10, 10), Float64Array.of(30, 0)]
  expect(summarizePaths(80, columns(), [83, 80])).toMatchObject({
    successRate: 0,
    failureRate: 1,
    medianDepletionAge: 82,
    medianEndingBalance: 15,
    p10EndingBalance: 3,
    percentiles: [
      { age: 80, p50: 10 },
      { age: 81, p25: 7.5 },
    ],
  })
  expect(summarizePaths(80, columns(), [])).toMatchObject({ successRate: 1, medianDepletionAge: null })
  expect([finiteOr(undefined), finiteOr(Number.NaN, 3), finiteOr(Infinity), finiteOr(4, 3)]).toEqual([
    0, 3, 0, 4,
  ])
})

test('only a plan that always lasts is shown with 100%, and only one that never does with 0%', () => {
  const rates = [1, 0.997, 0.575, 0.004, 0]
  expect(rates.map((successRate) => successPercent({ successRate }))).toEqual([100, 99, 58, 1, 0])
})

const OAS = 742.31 * 12
const usual = { cppStartAge: 65, oasStartAge: 65, tfsaFraction: 0 }

test('public pensions agree with the withdrawals that they leave necessary', () => {
  const modest = governmentIncomeAtAge({
    ...usual,
    age: 65,
    grossSpend: 40_000,
    cppAnnual: 12_000,
    tfsaFraction: 0.2,
  })
  expect(modest).toMatchObject({ cpp: 12_000, oas: OAS, gis: 0, total: 12_000 + OAS })
  expect(modest.portfolioDraw).toBeCloseTo(28_000 - OAS, 8)
  expect(modest.taxableDraw).toBeCloseTo(0.8 * (28_000 - OAS), 8)

  const covered = governmentIncomeAtAge({
    ...usual,
    age: 66,
    grossSpend: 24_000,
    cppAnnual: 8_000,
    tfsaFraction: 0.5,
  })
  expect(covered.portfolioDraw).toBe(0)
  expect(covered.total).toBeGreaterThan(24_000)
  expect(governmentIncomeAtAge({ ...usual, age: 64.4, grossSpend: 30_000, cppAnnual: 9_000 })).toEqual({
    cpp: 0,
    oas: 0,
    gis: 0,
    total: 0,
    portfolioDraw: 30_000,
    taxableDraw: 30_000,
  })
  const half = governmentIncomeAtAge({ ...usual, age: 64.5, grossSpend: 30_000, cppAnnual: 9_000 })
  expect(half.oas).toBe(OAS)
  const deferred = governmentIncomeAtAge({
    ...usual,
    age: 67,
    oasStartAge: 70,
    grossSpend: 10_000,
    cppAnnual: 0,
  })
  // The supplement begins with OAS, not before it.
  expect(deferred).toMatchObject({ oas: 0, gis: 0, portfolioDraw: 10_000 })
})

test('it stops after six passes, even where more would still change the answer', () => {
  const slow = { ...usual, age: 70, grossSpend: 25_000, cppAnnual: 5_000 }
  const sixth = governmentIncomeAtAge(slow)
  expect(sixth.portfolioDraw).toBeGreaterThan(
    governmentIncomeAtAge({ ...slow, maxIter: 60 }).portfolioDraw + 1,
  )
  expect(governmentIncomeAtAge({ ...slow, maxIter: 0 })).toEqual(
    governmentIncomeAtAge({ ...slow, maxIter: 1 }),
  )
})
