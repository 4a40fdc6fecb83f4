import { expect, test } from 'vitest'
import { completionMonth, goalMonthlyNeeded, planGoal } from './calculation'

test.each([
  [{ target: 10_000, current: 2000, years: 2, ratePercent: 6 }, 304.56],
  [{ target: 60_000, current: 5000, years: 5, ratePercent: 4 }, 813],
  [{ target: 12_000, current: 0, years: 1, ratePercent: 0 }, 1000],
  // The savings grow past the target without another payment.
  [{ target: 10_000, current: 9900, years: 10, ratePercent: 6 }, 0],
  // Less than a month counts as one month.
  [{ target: 100, current: 0, years: 0.001, ratePercent: 0 }, 100],
])('%o needs $%d a month', (input, monthly) => {
  expect(planGoal(input).monthly).toBeCloseTo(monthly, monthly === 813 ? 0 : 2)
})

test('the balance is shown every third month and at the end', () => {
  const { months, points } = planGoal({ target: 1600, current: 0, years: 1.3, ratePercent: 0 })
  expect([months, points.map(({ month }) => month)]).toEqual([16, [0, 3, 6, 9, 12, 15, 16]])
  expect(points.at(-1)).toEqual({ month: 16, contributed: 1600, interest: 0, balance: 1600 })
  expect(planGoal({ target: 5, current: 5, years: 1, ratePercent: 0 }).alreadyReached).toBe(true)
  expect(completionMonth(new Date(2026, 10, 30), 3)).toEqual(new Date(2027, 1, 1))
})

test('savings that reach the target by themselves do so in their own month', () => {
  const plan = planGoal({ target: 20_000, current: 15_000, years: 10, ratePercent: 7 })
  expect(plan).toMatchObject({ months: 50, monthly: 0, totalContrib: 15_000, growsAlone: true })
  // The cards show the same figures as the end of the chart.
  const last = { month: 50, contributed: 15_000, interest: 5_063, balance: 20_063 }
  expect([plan.points.at(-1), Math.round(plan.interest)]).toEqual([last, last.interest])
  const inTime = planGoal({ target: 20_000, current: 15_000, years: 4, ratePercent: 7 })
  expect([inTime.months, inTime.growsAlone, inTime.interest + inTime.totalContrib]).toEqual([
    48,
    false,
    20_000,
  ])
})

test('a stored goal tells its monthly saving, unless there is none', () => {
  expect(goalMonthlyNeeded('1200', '', '', '0')).toBe(100)
  expect([goalMonthlyNeeded('', '', '', ''), goalMonthlyNeeded('5', '5', '1', '1')]).toEqual([null, null])
})
