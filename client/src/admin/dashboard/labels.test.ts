import { expect, test } from 'vitest'
import { shortDateLabel, shorten } from './labels'

test.each([
  ['2025-03-07', 'Mar 7'],
  ['2025-03-07T10:00', 'Mar 7'],
  [' 7-Mar-2025 ', 'Mar 7'],
  ['2025-13-01', '2025-13-01'],
  ['the week before last', 'the week bef'],
  [undefined, ''],
])('the date "%s" is written "%s"', (date, label) => {
  expect(shortDateLabel(date)).toBe(label)
})

test('a name is cut only if it is longer than the limit', () => {
  expect(shorten('a'.repeat(20), 20)).toBe('a'.repeat(20))
  expect(shorten('a'.repeat(21), 20)).toBe(`${'a'.repeat(18)}...`)
})
