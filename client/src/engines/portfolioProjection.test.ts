import { expect, test } from 'vitest'
import { type PortfolioProjectionInput, projectPortfolio } from './portfolioProjection'

const INPUT: PortfolioProjectionInput = {
  valueCad: 100_000,
  dividendsCad: 3000,
  appreciationPercent: 7,
  contribution: 0,
  frequency: 'monthly',
  years: 1,
  startYear: 2026,
}
const last = (changes: Partial<PortfolioProjectionInput>) => projectPortfolio({ ...INPUT, ...changes }).at(-1)

test('a portfolio grows year by year, with its dividends and without', () => {
  const today = { noDrip: 100_000, drip: 100_000, invested: 100_000, benchmark: 100_000 }
  expect(projectPortfolio(INPUT)).toEqual([
    { year: 2026, ...today },
    { year: 2027, noDrip: 107_000, drip: 110_000, invested: 100_000, benchmark: 110_000 },
  ])
  expect(last({ contribution: 500, years: 30 })).toEqual({
    year: 2056,
    noDrip: 1_327_990,
    drip: 2_731_904,
    invested: 280_000,
    benchmark: 2_731_904,
  })
})

test('the sum of the contributions depends on their frequency', () => {
  const added = (frequency: PortfolioProjectionInput['frequency'], contribution = 100) =>
    (last({ frequency, contribution })?.invested ?? 0) - 100_000
  expect([added('weekly'), added('biweekly'), added('annually'), added('annually', -100)]).toEqual([
    5200, 2600, 100, 0,
  ])
})

test('any horizon and rate that can be typed gives a chart that can be drawn', () => {
  const horizon = (years: number) => projectPortfolio({ ...INPUT, years }).length - 1
  expect([2.9, 0, Number.NaN, -5, 30_100, 3_000_000_000].map(horizon)).toEqual([2, 30, 30, 1, 100, 100])
  expect(last({ appreciationPercent: 9e99, years: 100 })?.drip).toBeLessThan(1e18)
  expect(last({ valueCad: 0, dividendsCad: 0 })?.drip).toBe(0)
})
