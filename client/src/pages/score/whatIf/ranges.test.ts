import { expect, test } from 'vitest'
import { extendWhatIfRange, whatIfDiffers, whatIfRange } from './ranges'

test.each([
  ['income', 60_000, 30_000, 120_000],
  ['expenses', 3000, 1500, 6000],
  ['cash', 0, 0, 20_000],
  // Every slider has at least ten steps.
  ['expenses', 100, 200, 700],
  ['income', 61_500, 30_000, 123_000],
] as const)('the slider of %s at %i goes from %i to %i', (field, submitted, min, max) =>
  expect(whatIfRange(field, submitted)).toMatchObject({ min, max }),
)

test('a typed amount finds its place on the slider', () => {
  const range = whatIfRange('income', 60_000)
  expect(extendWhatIfRange(range, 150_000)).toEqual({ min: 30_000, max: 180_000, step: 1000 })
  expect(extendWhatIfRange(range, 12_345)).toEqual({ min: 12_000, max: 120_000, step: 1000 })
  expect(extendWhatIfRange(range, 120_000)).toEqual(range)
})

test('only another number is another answer', () => {
  const answers = { income: '60000', expenses: '3000', cash: '0', debt: '0', retirement: '90000' }
  expect(whatIfDiffers(answers, { ...answers, income: '60000.00' })).toBe(false)
  expect(whatIfDiffers(answers, { ...answers, cash: '' })).toBe(true)
})
