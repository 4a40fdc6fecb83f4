import { expect, test } from 'vitest'
import { type ConversionInput, compareRaise, convert, purchasingPowerSince } from './calculation'

const input: ConversionInput = {
  mode: 'backward',
  amount: '100',
  pastYear: '2000',
  yearsAhead: '30',
  assumedRate: '2',
  region: 'CA',
  category: 'all-items',
  checksFirstYear: true,
}

test('money of a past year', () => {
  expect(convert(input)).toMatchObject({ kind: 'backward', usedFallback: false })
  const { result } = convert(input) as { result: number }
  expect(result).toBeCloseTo(172.12, 2)
  expect(convert({ ...input, pastYear: '' })).toMatchObject({ result: 100, fromYear: 2025 })
  expect(convert({ ...input, region: 'NU', pastYear: '1985' })).toMatchObject({ usedRegion: 'CA' })
  const kinds = [
    { amount: '0' },
    { pastYear: '2026' },
    { pastYear: '1905' },
    { pastYear: '1905', checksFirstYear: false },
  ]
  expect(kinds.map((change) => convert({ ...input, ...change }).kind)).toEqual([
    'noAmount',
    'future',
    'tooEarly',
    'impossible',
  ])
})

test('money of a coming year', () => {
  const forward = convert({ ...input, mode: 'forward' })
  expect(forward).toMatchObject({ years: 30, rate: 2 })
  const { purchasingPowerToday, nominalFuture } = forward as unknown as Record<string, number>
  expect(purchasingPowerToday).toBeCloseTo(55.21, 2)
  expect(nominalFuture).toBeCloseTo(181.14, 2)
  expect(convert({ ...input, mode: 'forward', yearsAhead: '', assumedRate: '' })).toMatchObject({
    years: 0,
    rate: 3.69,
    nominalFuture: 100,
  })
})

test('a raise is judged by what it buys, whichever salary was entered first', () => {
  const raise = { salaryA: '50000', yearA: '2015', salaryB: '70000', yearB: '2025' }
  const turned = { salaryA: '70000', yearA: '2025', salaryB: '50000', yearB: '2015' }
  const result = compareRaise(raise, 'CA')
  expect(result).toMatchObject({ nominalPct: 40, years: 10, beatInflation: true })
  expect(compareRaise(turned, 'CA')).toEqual(result)
  expect(compareRaise({ ...raise, salaryB: '60000' }, 'CA')?.beatInflation).toBe(false)
  for (const change of [{ yearB: '2015' }, { salaryA: '' }, { yearA: '1900' }, { yearB: '2030' }]) {
    expect(compareRaise({ ...raise, ...change }, 'CA')).toBeNull()
  }
})

test('purchasing power falls from 1, in the nearest series that knows the year', () => {
  const series = purchasingPowerSince({ fromYear: 1985, region: 'NU', category: 'food' })
  expect(series[0]).toEqual({ year: 1985, purchasingPower: 1 })
  expect(series.at(-1)?.year).toBe(2025)
  expect(purchasingPowerSince({ fromYear: 2025, region: 'CA', category: 'food' })).toEqual([])
})
