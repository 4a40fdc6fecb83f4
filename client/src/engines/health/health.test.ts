/*
 * Runs tables of partial inputs through the health score, the search for the next figure to ask
 * for, retirement progress and the score's colour. The inputs are mostly built by spreading two
 * fixtures, one with a person's money and one with holdings, and overriding single fields. The
 * expected numbers depend on the bands and weights in the score module, so a change there has to
 * be carried over here.
 */
import { expect, test } from 'vitest'
import { findNextUnlock } from './nextUnlock'
import {
  computeHealthScore,
  type HealthScoreInputs,
  portfolioRetirementProgress,
  scoreColor,
  VITAL_KEYS,
} from './score'

const PERSON = { annualIncome: 60_000, monthlyExpenses: 3_000, emergencyCash: 10_000, nonMortgageDebt: 0 }
const HOLDINGS = { holdingsCount: 2, topHoldingWeight: 30, weightedMER: 0.3 }

test('there is a score once four measures are known, and what is unknown doesn’t lower it', () => {
  // PERSON with 50 % retirement scores (100 + 55.56 + 100 + 50) / 4 = 76. HOLDINGS adds fees at
  // 77.78 and diversification at 50 with weight 0.75, so 420.83 / 5.75 = 73. Without the fee, its
  // weight leaves the divisor as well: 343.06 / 4.75 = 72.
  const cases: [HealthScoreInputs, number | null, number][] = [
    [{}, null, 0],
    [PERSON, null, 3],
    [{ ...PERSON, retirementProgressPct: 50 }, 76, 4],
    [{ ...PERSON, retirementProgressPct: 50, ...HOLDINGS }, 73, 6],
    [{ ...PERSON, retirementProgressPct: 50, ...HOLDINGS, weightedMER: null }, 72, 5],
    [{ ...PERSON, emergencyCash: Number.NaN, monthlyExpenses: Number.POSITIVE_INFINITY }, null, 1],
  ]
  for (const [inputs, composite, availableCount] of cases) {
    expect(computeHealthScore(inputs)).toMatchObject({
      composite,
      availableCount,
      completeness: availableCount / 6,
    })
  }
  expect(computeHealthScore({}).components.map(({ key }) => key)).toEqual([...VITAL_KEYS])
})

test('each measure', () => {
  // The columns are measure, inputs, value and score. Values may leave the band while the score is
  // clamped: savings of -20 % score 0. Fees of 0.3 score (0.3 - 1) / (0.1 - 1) = 77.78 %.
  const cases: [keyof typeof expected, HealthScoreInputs, number | null, number | null][] = [
    ['savings', PERSON, 40, 100],
    ['savings', { annualIncome: 60_000, monthlyExpenses: 6_000 }, -20, 0],
    ['savings', { annualIncome: 60_000, monthlyExpenses: 0 }, 100, 100],
    ['savings', { annualIncome: 0, monthlyExpenses: 3_000 }, null, null],
    ['emergency', PERSON, 3.33, 55.56],
    ['emergency', { emergencyCash: 5_000, monthlyExpenses: 0 }, null, null],
    ['debt', { annualIncome: 50_000, nonMortgageDebt: 10_000 }, 20, 50],
    ['fees', HOLDINGS, 0.3, 77.78],
    ['fees', { ...HOLDINGS, weightedMER: 0 }, 0, 100],
    ['fees', { ...HOLDINGS, weightedMER: -0.1 }, null, null],
    ['diversification', HOLDINGS, 30, 50],
    ['diversification', { ...HOLDINGS, holdingsCount: 1, topHoldingWeight: 100 }, null, null],
    ['retirement', { retirementProgressPct: 150 }, 100, 100],
    ['retirement', { retirementProgressPct: -20 }, 0, 0],
  ]
  // Positions in the components array, which follows VITAL_KEYS; reordering those keys means
  // renumbering these.
  const expected = { fees: 0, savings: 1, emergency: 2, debt: 3, diversification: 4, retirement: 5 }
  const cents = (value: number | null | undefined) => (value == null ? null : Number(value.toFixed(2)))
  for (const [key, inputs, value, score] of cases) {
    const component = computeHealthScore(inputs).components[expected[key]]
    expect([key, cents(component?.value), cents(component?.score)]).toEqual([key, value, score])
  }
})

test('what to fill in next is the figure that adds most measures, and never one that is known', () => {
  // Single figures are tried before pairs, and a tie keeps the earlier candidate. With just a
  // holdings count, no single figure helps, so income with expenses wins over later pairs that
  // also add one. An income of 0 counts as filled in, which is why those cases never suggest it.
  const cases: [HealthScoreInputs, readonly string[] | undefined, number | undefined][] = [
    [{}, ['holdings'], 2],
    [HOLDINGS, ['monthlyExpenses'], 1],
    [{ monthlyExpenses: 3_000 }, ['holdings'], 3],
    [{ holdingsCount: 2 }, ['annualIncome', 'monthlyExpenses'], 1],
    [{ ...HOLDINGS, monthlyExpenses: 3_000, nonMortgageDebt: 0 }, ['annualIncome'], 2],
    [{ annualIncome: 0, nonMortgageDebt: 5_000, holdingsCount: 2 }, ['monthlyExpenses', 'emergencyCash'], 1],
    [{ ...HOLDINGS, annualIncome: 0, nonMortgageDebt: 5_000 }, ['monthlyExpenses'], 1],
    [{ ...PERSON, ...HOLDINGS }, undefined, undefined],
  ]
  for (const [inputs, keys, unlocks] of cases) {
    const suggestion = findNextUnlock(inputs)
    expect([suggestion?.keys, suggestion?.unlocks]).toEqual([keys, unlocks])
  }
})

test('retirement takes 25 years of spending', () => {
  // Spending 48,000 a year at the default rate takes 1,200,000, so 600,000 is half. A rate of 0.02
  // doubles the need and halves the progress.
  expect(portfolioRetirementProgress(600_000, 4_000)).toBe(50)
  expect(portfolioRetirementProgress(2_000_000, 4_000)).toBe(100)
  expect(portfolioRetirementProgress(600_000, 4_000, 0.02)).toBe(25)
  for (const [value, expenses] of [
    [600_000, null],
    [0, 4_000],
    [600_000, 0],
  ] as const) {
    expect(portfolioRetirementProgress(value, expenses)).toBeNull()
  }
})

test('the colour follows the score', () => {
  // Both limits belong to the better colour. NaN passes through the ?? fallback but fails both
  // comparisons, so it ends up amber like null.
  const scores = [70, 69.99, 40, 39.99, null, Number.NaN]
  expect(scores.map(scoreColor)).toEqual(['#10b981', '#3b82f6', '#3b82f6', '#f59e0b', '#f59e0b', '#f59e0b'])
})
