import { expect, it } from 'vitest'
import { nextReminderTime } from './reminder'

it.each([
  ['at the same hour', '2026-06-01 10:15', '2026-07-01 10:15'],
  ['not before nine', '2026-06-01 05:30', '2026-07-01 09:00'],
  ['the next morning when it would be late', '2026-06-01 22:40', '2026-07-02 09:00'],
  ['still before nine in the evening', '2026-06-01 20:59', '2026-07-01 20:59'],
  ['not early because the clocks went back', '2026-10-15 09:30', '2026-11-14 09:00'],
  ['not late because the clocks went forward', '2026-02-20 20:30', '2026-03-23 09:00'],
])('reminds after thirty days, %s', (_situation, visit, reminder) => {
  const zone = process.env.TZ
  process.env.TZ = 'America/Toronto'
  const time = nextReminderTime(Date.parse(visit))
  expect(time).toBe(Date.parse(reminder))
  process.env.TZ = zone
})

it('gives no time for a number of days that makes no sense', () => {
  expect([nextReminderTime(Number.NaN), nextReminderTime(0, 0), nextReminderTime(0, Infinity)]).toEqual([
    Number.NaN,
    Number.NaN,
    Number.NaN,
  ])
})
