/*
 * Pins income tax to worked amounts and to rules that must hold whatever the year's figures are.
 * Some tests go through the combined calculation, others call the federal and provincial rules
 * directly. The properties, such as schedules without gaps and tax that never falls, loop over the
 * whole province table, so a new entry is covered without a new test. Tests with literal amounts
 * need new numbers when the tax year's data changes.
 */
import { expect, test } from 'vitest'
import { FEDERAL_BRACKETS } from '../data/taxYear/federal'
import { PROVINCES } from '../data/taxYear/provinces'
import { computeIncomeTax, incrementalTax, marginalTaxRate } from './incomeTax'
import {
  computeFedTax,
  computeProvTax,
  ontarioHealthPremium,
  provinceByCode,
  provincialBpaForIncome,
  provincialTaxReduction,
} from './incomeTaxRules'

test('the tax on 60,000 in Ontario and Quebec', () => {
  const ontario = computeIncomeTax({ income: 60_000, province: 'ON' })
  expect(ontario.federal).toBeCloseTo(6192.725, 6)
  expect(ontario.provincial).toBeCloseTo(2624.5245, 6)
  const quebec = computeIncomeTax({ income: 60_000, province: 'QC' })
  // The abatement is 16.5 % of the federal tax that Ontario shows for the same income: 6192.725 ×
  // 0.165 = 1021.80, and the two Quebec figures add up to 6192.725.
  expect(quebec.federal).toBeCloseTo(5170.925375, 6)
  expect(quebec.abatement).toBeCloseTo(1021.799625, 6)
  expect(quebec.total).toBeCloseTo(11_200.395375, 6)
})

// At 60,000 Ontario's 29.65 is 20.5 federal plus 9.15 provincial. In Quebec the abatement shrinks
// the federal part to 17.1175, and 19 is added.
test.each([
  ['ON', 60_000, 29.65],
  ['QC', 60_000, 36.1175],
  ['ON', 250_000, 49.8245],
  ['ON', 15_000, 0],
  ['ON', 0, 0],
])('in %s the next dollar after %d is taxed at %d %%', (province, income, percent) => {
  expect(marginalTaxRate({ income, province })).toBeCloseTo(percent, 4)
})

test('a deduction saves what it takes off, and never more than the whole tax', () => {
  const at = (income: number) => computeIncomeTax({ income, province: 'ON' }).total
  const profile = { income: 60_000, province: 'ON' }
  expect(incrementalTax(profile, -5_000).total).toBeCloseTo(at(55_000) - at(60_000), 6)
  // Income stops at 0, so a deduction of 50,000 from 20,000 saves just the tax on 20,000.
  expect(incrementalTax({ ...profile, income: 20_000 }, -50_000).total).toBeCloseTo(-at(20_000), 6)
  // The starting income is raised to 0 before the change is added; otherwise this would be the tax
  // on 19,500.
  expect(incrementalTax({ ...profile, income: -500 }, 20_000).total).toBeCloseTo(at(20_000), 6)
})

test('every schedule starts at 0 and has no gap', () => {
  for (const schedule of [FEDERAL_BRACKETS, ...PROVINCES.map(({ brackets }) => brackets)]) {
    expect(schedule[0]?.min).toBe(0)
    expect(schedule.at(-1)?.max).toBe(Number.POSITIVE_INFINITY)
    for (const [i, { min, max }] of schedule.entries()) {
      expect(max).toBeGreaterThan(min)
      // Neighbouring brackets share their border exactly, so no income falls between two of them.
      if (i > 0) expect(min).toBe(schedule[i - 1]?.max)
    }
  }
})

// Reductions and credits that shrink as income grows could make total tax dip. Steps of 50 look
// for that, and the dips are collected so that a failure lists them all.
test('tax never falls when income rises, in any province', () => {
  const falls: string[] = []
  for (const { code } of PROVINCES) {
    let before = 0
    for (let income = 0; income <= 700_000; income += 50) {
      const { total } = computeIncomeTax({ income, province: code })
      if (total < before) falls.push(`${code} at ${income}`)
      before = total
    }
  }
  expect(falls).toEqual([])
})

test('indexation moves every threshold and amount, and no rate', () => {
  const options = { incomeDeduction: 1_000, additionalCredit: 200, bpaOverride: 9_000, dependants: 1 }
  for (const { code } of PROVINCES) {
    for (const income of [18_000, 75_000, 300_000]) {
      // The options stay in unindexed dollars while income is multiplied by 1.1. The results match
      // only if the deduction, credit and basic amount are scaled inside too; one forgotten amount
      // breaks the equality.
      const indexed = { ...options, bracketMultiplier: 1.1 }
      expect(computeProvTax(income * 1.1, code, indexed)).toBeCloseTo(
        1.1 * computeProvTax(income, code, options),
        4,
      )
      expect(computeFedTax(income * 1.1, indexed)).toBeCloseTo(1.1 * computeFedTax(income, options), 4)
    }
  }
})

test('credits for a spouse and a dependant, and a second job without a basic amount', () => {
  const plain = computeFedTax(100_000)
  expect(plain - computeFedTax(100_000, { incomeTestedCredit: 'spousal' })).toBeCloseTo(16_452 * 0.14, 6)
  // With no basic amount the first dollar is taxed: 1,000 × 0.14 = 140.
  expect(computeFedTax(1_000, { bpaOverride: 0 })).toBeCloseTo(140, 6)
})

test('reductions of Ontario and British Columbia, and Manitoba without a basic amount for high incomes', () => {
  const [ontario, columbia, manitoba] = ['ON', 'BC', 'MB'].map((code) => provinceByCode(code, 'test'))
  if (!ontario || !columbia || !manitoba) throw new Error('no provinces')
  // The results fit twice 300 minus the tax, capped at the tax itself: 600 - 500 = 100, while a
  // tax of 200 is wiped out.
  expect([200, 500, 600].map((tax) => provincialTaxReduction(tax, 0, ontario))).toEqual([200, 100, 0])
  expect(provincialTaxReduction(1_000, 0, ontario, 1, 2)).toBe(1_000)
  expect(provincialTaxReduction(5_000, 20_000, columbia)).toBe(690)
  // The reduction shrinks with income: 356 is 3.56 % of 10,000.
  expect(provincialTaxReduction(5_000, 35_570, columbia)).toBeCloseTo(690 - 356, 6)
  // The basic amount falls in a straight line, so halfway between 200,000 and 400,000 half of it
  // is left.
  expect([200_000, 300_000, 400_000].map((income) => provincialBpaForIncome(manitoba, income))).toEqual([
    15_780, 7_890, 0,
  ])
})

// The premium climbs in steps with ramps between them: one dollar past 72,000 or 200,000 adds
// 0.25.
test.each([
  [20_000, 0],
  [36_000, 300],
  [48_000, 450],
  [60_000, 600],
  [72_001, 600.25],
  [200_001, 750.25],
  [900_000, 900],
])('the Ontario Health Premium on %d is %d', (income, premium) => {
  expect(ontarioHealthPremium(income, 'ON')).toBeCloseTo(premium, 6)
  expect(ontarioHealthPremium(income, 'QC')).toBe(0)
})

test('a province code in any letter case is found, and the error for a wrong one names the function that asked', () => {
  expect(provinceByCode(' on ', 'test').name).toBe('Ontario')
  // "constructor" exists on every plain object, so a bare property lookup would seem to find it.
  // The message names computeProvTax, although computeIncomeTax was called.
  expect(() => computeIncomeTax({ income: 1, province: 'constructor' })).toThrow(
    'computeProvTax: unknown province code "constructor". Expected one of: AB, BC, MB, NB, NL, NS, NT, NU, ON, PE, QC, SK, YT.',
  )
})
