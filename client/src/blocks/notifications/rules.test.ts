import { expect, test } from 'vitest'
import { placeNotificationPanel } from './panelPlace'
import { isLongNotification, relativeTimeShort } from './rules'

const NOW = Date.parse('2026-07-15T12:00:00')
const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

test.each([
  ['59 seconds', 59_000, 'now', 'maintenant'],
  ['a clock that is ahead', -MINUTE, 'now', 'maintenant'],
  ['an hour but a second', 60 * MINUTE - 1000, '59 min', '59 min'],
  ['90 minutes', 90 * MINUTE, '1 h', '1 h'],
  ['6 days', 6 * DAY, '6d', '6 j'],
  ['8 days', 8 * DAY, 'Jul 7', '7 juill.'],
  ['last year', 365 * DAY, 'Jul 15, 2025', '15 juill. 2025'],
])('the age of a notice: %s', (_, ageMs, english, french) => {
  const time = new Date(NOW - ageMs).toISOString()
  expect([relativeTimeShort(time, false, NOW), relativeTimeShort(time, true, NOW)]).toEqual([english, french])
})

test('a notice with more than 140 characters is shortened', () => {
  expect([140, 141].map((length) => isLongNotification('x'.repeat(length)))).toEqual([false, true])
})

const box = (top: number, bottom: number, left: number, right: number) => ({ top, bottom, left, right })

test.each([
  ['under a bell at the top', box(10, 46, 1100, 1136), [1280, 800], { top: 54, left: 796, maxHeight: 520 }],
  ['beside the sidebar', box(700, 736, 12, 52), [1280, 800], { bottom: 64, left: 60, maxHeight: 520 }],
  ['a sheet', box(700, 736, 12, 488), [500, 800], { bottom: 12, left: 12, width: 476, maxHeight: 520 }],
  ['a low window', box(20, 56, 12, 52), [900, 200], { bottom: 28, left: 60, maxHeight: 160 }],
  ['a bell high up', box(80, 128, 20, 620), [640, 400], { bottom: 128, left: 288, maxHeight: 260 }],
])('where the panel opens: %s', (_, bell, [width = 0, height = 0], place) => {
  const { origin: _origin, ...edges } = placeNotificationPanel(bell, { width, height })
  expect(edges).toEqual(place)
})
