import { expect, test } from 'vitest'
import { priceFreshnessState } from './priceFreshness'
import { formatRelativeTime, shortAge } from './relativeTime'

const [TUESDAY_NOON, TUESDAY_EVENING] = ['2026-06-02T16:00:00Z', '2026-06-02T23:00:00Z']

test.each([
  ['minutes ago', TUESDAY_NOON, 14, false, 'fresh'],
  ['before the last refresh, which failed', TUESDAY_NOON, 16, true, 'stuck'],
  ['half an hour ago', TUESDAY_NOON, 30, false, 'fresh'],
  ['before refreshes stopped to come through', TUESDAY_NOON, 70, false, 'stuck'],
  ['after the market has closed', TUESDAY_EVENING, 120, true, 'atClose'],
  ['before the market has closed', TUESDAY_EVENING, 300, true, 'stuck'],
  ['on the day before', TUESDAY_EVENING, 1500, false, 'stuck'],
  ['later than now, as a clock has it that was put back', TUESDAY_NOON, -300, false, 'stuck'],
])('of prices from %s', (_situation, now, minutesAgo, lastAttemptFailed, state) => {
  const nowMs = Date.parse(now)
  const lastRefreshed = new Date(nowMs - minutesAgo * 60_000)
  expect(priceFreshnessState({ lastRefreshed, isRefreshing: false, lastAttemptFailed }, nowMs)).toBe(state)
})

test('an age in the largest unit that fits', () => {
  const ages = [-5, 0.9, 1, 90, 1500].map((minutes) => [
    formatRelativeTime(0, false, minutes * 60_000),
    shortAge(0, 'en', minutes * 60_000),
  ])
  expect(ages).toEqual([
    ['just now', '0m'],
    ['just now', '0m'],
    ['1 min ago', '1m'],
    ['1h ago', '1h'],
    ['1d ago', '1d'],
  ])
  expect([0, 90].map((minutes) => shortAge(0, 'fr', minutes * 60_000))).toEqual([
    'à l’instant',
    'il y a 1\u00a0h',
  ])
})
