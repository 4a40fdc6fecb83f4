import { expect, test } from 'vitest'
import { simulateDrawdown } from '../../../engines/retirement/drawdown/simulateDrawdown'
import { monteCarloAllStrategies } from './monteCarloAllStrategies'
import { readSummary, summarizePlan } from './planSummary'

const PLAN = {
  startingTfsa: 100_000,
  startingRrsp: 400_000,
  startingNonReg: 150_000,
  annualSpend: 45_000,
  calendarStartYear: 2026,
  expectedReturnPct: 4.39,
  inflationPct: 0,
  cppAnnualAt65: 13_473,
  cppStartAge: 65,
  oasStartAge: 65,
  gisExcludedNonResident: false,
  currentAge: 65,
  untilAge: 90,
  province: 'ON',
}

test('every strategy gets its own answer, and a question that nobody waits for gets none', async () => {
  const question = { plan: PLAN, volatilityPct: 0 }
  const outcomes = await monteCarloAllStrategies.run(question, () => true)
  expect(
    Object.entries(outcomes ?? {}).map(([key, { medianEndingBalance }]) => [key, medianEndingBalance]),
  ).toEqual(
    (['tfsa-last', 'rrsp-meltdown', 'oas-buffer'] as const).map((strategy) => [
      strategy,
      expect.closeTo(simulateDrawdown({ ...PLAN, strategy }).endingBalance, 4),
    ]),
  )
  expect(await monteCarloAllStrategies.run(question, () => false)).toBeUndefined()
})

test('a saved summary is read back whole or not at all', () => {
  const inputs = { ...PLAN, strategy: 'oas-buffer' as const }
  const summary = summarizePlan(inputs, simulateDrawdown(inputs))
  const stored = JSON.parse(JSON.stringify(summary))
  expect(readSummary(stored)).toEqual(summary)
  expect(readSummary({ ...stored, exhaustionAge: 86 })?.exhaustionAge).toBe(86)
  for (const damage of [{ strategy: 'another' }, { endingBalance: null }, { exhaustionAge: undefined }])
    expect(readSummary({ ...stored, ...damage })).toBeUndefined()
})
