import { expect, test } from 'vitest'
import type { DrawdownResult } from '../../../engines/retirement/drawdown/types'
import { simulateAllStrategies } from '../../../engines/retirement/drawdown/simulateDrawdown'
import { initialValues } from '../../kit/form/fields'
import { hasForcedMinimum, readPlan } from '../calculation'
import { DRAWDOWN_FORM } from '../form'
import { deliveredTone, equivalentPairs, runningOutSooner } from './comparison'

const RESULT: DrawdownResult = {
  schedule: [],
  exhaustionAge: null,
  totalLifetimeTax: 100,
  endingBalance: 0,
  firstYearNominalSpend: 0,
  lifetimeNonRegRealizedGain: 0,
  netLifetimeSpending: 1000,
  targetLifetimeSpend: 1000,
  afterTaxEstateValue: 0,
  lifetimeGisReceived: 0,
}
const strategies = (second: Partial<DrawdownResult>, third: Partial<DrawdownResult> = {}) => ({
  'tfsa-last': RESULT,
  'rrsp-meltdown': { ...RESULT, ...second },
  'oas-buffer': { ...RESULT, ...third },
})

test.each([
  ['all the same', {}, {}, 3],
  ['taxes almost the same', { totalLifetimeTax: 100.99 }, {}, 3],
  ['one tax apart', { totalLifetimeTax: 102 }, {}, 1],
  ['neighbours alike, not the ends', { totalLifetimeTax: 100.9 }, { totalLifetimeTax: 101.8 }, 2],
  ['one that runs out', { exhaustionAge: 89 }, {}, 1],
  ['one that leaves more', { afterTaxEstateValue: 1000 }, {}, 1],
])('strategies that come out the same: %s', (_, second, third, count) => {
  expect(equivalentPairs(strategies(second, third))).toHaveLength(count)
})

test.each([
  ['lasts past the age of its forced minimum', '1000000', true],
  ['is spent before', '100000', false],
])('strategies come out the same with an RRSP that %s', (_, rrsp, expected) => {
  const form = { ...initialValues(DRAWDOWN_FORM), rrsp, annualSpend: '50000', currentAge: '65' }
  const results = simulateAllStrategies(readPlan(form, undefined, 2026))
  expect(equivalentPairs(results)).toHaveLength(3)
  expect(hasForcedMinimum(results['tfsa-last'])).toBe(expected)
})

test.each<[string, number | null, (number | null)[], number[]]>([
  ['lasts', null, [94, null], [94]],
  ['lasts to its last year, as another does', 95, [94, 95], [94]],
  ['runs out itself', 90, [88, 92], [88]],
])('the strategies that are worse off than a chosen one that %s', (_, chosen, [second, third], ages) => {
  const results = strategies({ exhaustionAge: second ?? null }, { exhaustionAge: third ?? null })
  const all = { ...results, 'tfsa-last': { ...RESULT, exhaustionAge: chosen } }
  expect(runningOutSooner(all, 'tfsa-last', 95).map(({ exhaustionAge }) => exhaustionAge)).toEqual(ages)
})

test('the colour of a year follows its exact share, not the rounded one', () => {
  const toneOf = (netSpending: number) => deliveredTone({ netSpending, nominalSpend: 50_000 })
  expect([47_500, 47_499, 40_000, 39_900].map(toneOf)).toEqual(['good', 'short', 'short', 'low'])
})
