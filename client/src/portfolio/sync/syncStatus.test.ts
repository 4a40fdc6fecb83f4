import { expect, test } from 'vitest'
import { formatRetryTime, syncDisplayState, syncStatusLabel } from './syncStatus'

const NOW = Date.parse('2026-12-23T12:00:00Z')
const usual = { syncEnabled: true, syncStatus: 'synced', blockedUntil: null, isOffline: false } as const

test.each([
  ['nothing is wrong', {}, 'synced', 'Cloud sync active. Open sync settings.'],
  ['it is off', { syncEnabled: false, isOffline: true }, 'off', 'Cloud sync off. Open sync settings.'],
  [
    'the portfolio is on hold',
    { blockedUntil: NOW + 1 },
    'blocked',
    'Not syncing. Retries at 14:30. Open sync settings.',
  ],
  ['the hold has passed', { blockedUntil: NOW }, 'synced', 'Cloud sync active. Open sync settings.'],
  [
    'there is no connection for a retry',
    { isOffline: true, blockedUntil: NOW + 1, syncStatus: 'error' },
    'offline',
    'Offline, not syncing. Open sync settings.',
  ],
] as const)('the button tells that %s', (_situation, changes, state, label) => {
  expect(syncDisplayState({ ...usual, ...changes }, NOW)).toBe(state)
  expect(syncStatusLabel(state, 'en', '14:30')).toBe(label)
})

test('the time of the next try names its day unless that is today', () => {
  // A Thursday, in the device's own time zone.
  const now = new Date(2026, 11, 24, 10, 3)
  const at = (day: number) => new Date(2026, 11, day, 10, 30).getTime()
  const told = [24, 25].map((day) =>
    (['en', 'fr'] as const).map((language) => formatRetryTime(at(day), language, now.getTime())),
  )
  expect(told).toEqual([
    ['10:30', '10 h 30'],
    ['10:30 on Friday', '10 h 30 vendredi'],
  ])
})
