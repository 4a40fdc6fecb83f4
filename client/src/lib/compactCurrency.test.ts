import { expect, test } from 'vitest'
import { formatCompactCurrency } from './compactCurrency'

test.each([
  [0, '$0', '0\u00a0$'],
  [Number.NaN, '$0', '0\u00a0$'],
  [999, '$999', '999\u00a0$'],
  [0.1 + 0.2, '$0.3', '0,3\u00a0$'],
  [-0.001, '$0', '0\u00a0$'],
  [999.999, '$1k', '1\u00a0k$'],
  [1_250, '$1.25k', '1,25\u00a0k$'],
  [12_345, '$12k', '12\u00a0k$'],
  [-45_000, '-$45k', '-45\u00a0k$'],
  [999_499, '$999k', '999\u00a0k$'],
  [999_500, '$1.0M', '1,0\u00a0M$'],
  [1_200_000, '$1.2M', '1,2\u00a0M$'],
  [1.5e9, '$1.5B', '1,5\u00a0G$'],
])('%d is %s, or %s in French', (amount, english, french) => {
  expect(formatCompactCurrency(amount, { language: 'en' })).toBe(english)
  expect(formatCompactCurrency(amount, { language: 'fr' })).toBe(french)
})

test('gains can carry a sign', () => {
  expect(
    [1_000, 0, -1_000].map((value) => formatCompactCurrency(value, { language: 'en', signed: true })),
  ).toEqual(['+$1k', '$0', '-$1k'])
})
