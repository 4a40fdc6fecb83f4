import { expect, test } from 'vitest'
import { projectSavings } from './calculation'
import { isAccountOfType } from './form'

const input = { initial: 10_000, monthly: 500, ratePercent: 7, years: 25, inflationPercent: 3.69 }
const dollars = (amount: number | undefined) => Math.round(amount ?? Number.NaN)

test('savings grow month by month', () => {
  const result = projectSavings(input)
  expect(dollars(result?.finalValue)).toBe(462_290)
  expect(dollars(result?.totalContributed)).toBe(160_000)
  expect(dollars(result?.totalGains)).toBe(302_290)
  expect(dollars(result?.inflationAdjusted)).toBe(186_850)
  expect(result?.rows).toHaveLength(25)
  expect(result?.rows.at(-1)?.real).toBe(186_850)
})

test('a fraction of a year runs its whole months, and no horizon runs for ever', () => {
  const flat = { ...input, initial: 0, monthly: 100, ratePercent: 0, inflationPercent: -1 }
  const months = (years: number) => dollars(projectSavings({ ...flat, years })?.totalContributed) / 100
  expect([2, 2.3, 2.5, 3_000_000_000].map(months)).toEqual([24, 27, 30, 1200])
  expect(projectSavings({ ...flat, years: 2 })?.inflationAdjusted).toBe(2400)
  expect(projectSavings({ ...flat, years: 0 })).toBeNull()
})

test('accounts are known by their names', () => {
  const types = (name: string) =>
    (['TFSA', 'RRSP', 'FHSA', 'Non-Reg'] as const).filter((type) => isAccountOfType(name, type))
  expect(types('Mon CELI')).toEqual(['TFSA'])
  expect(types('CELIAPP')).toEqual(['FHSA'])
  expect(types('Non-registered')).toEqual(['Non-Reg'])
  expect(types('')).toEqual([])
})
