import { expect, it, vi } from 'vitest'
import { isHapticsEnabled } from '../hosts/haptics'
import { appLockBootDecision, appLockResumeDecision, isAppLockEnabled, isBiometricSettling } from './appLock'
import {
  idleSessionDecision,
  isStaySignedIn,
  readLastSeenAt,
  setStaySignedIn,
  writeLastSeenAt,
} from './sessionTiming'

const NOW = 1_000_000_000

it.each([
  ['never left', null, 'not-a-departure'],
  ['a moment less than two minutes', NOW - 119_999, 'stay-unlocked'],
  ['two minutes', NOW - 120_000, 'lock'],
  ['a clock that was set back', NOW + 1, 'lock'],
  ['a time that is none', Number.NaN, 'lock'],
])('locks the app again after an absence: %s', (_situation, backgroundedAt, decision) => {
  expect(appLockResumeDecision({ backgroundedAt, now: NOW })).toBe(decision)
})

it('locks at the start only if the lock was already on', () => {
  const boot = { authSettled: true, alreadyDecided: false, armed: true, prefAtBoot: true }
  expect(appLockBootDecision(boot)).toBe('lock')
  expect(appLockBootDecision({ ...boot, prefAtBoot: false })).toBe('open')
  expect(appLockBootDecision({ ...boot, authSettled: false })).toBe('wait')
  expect(appLockBootDecision({ ...boot, alreadyDecided: true })).toBe('wait')
})

it('doesn’t take the phone’s own prompt for a departure', () => {
  const settling = (settledAt: number, verifying = false) =>
    isBiometricSettling({ verifying, settledAt, now: NOW })
  expect([settling(NOW - 1499), settling(NOW - 1500), settling(NOW + 1), settling(0, true)]).toEqual([
    true,
    false,
    false,
    true,
  ])
})

it.each([
  ['half an hour', NOW - 1_800_000, 'end'],
  ['a little less', NOW - 1_799_999, 'keep'],
  ['a time to come', NOW + 1, 'unknown'],
  ['nobody knows', null, 'unknown'],
])('ends a session after an absence: %s', (_situation, lastSeenAt, decision) => {
  const absence = { lastSeenAt, now: NOW, graceMs: 1_800_000, onUnknown: 'unknown' }
  expect(idleSessionDecision(absence)).toBe(decision)
})

it('has a safe answer where the browser keeps nothing', () => {
  vi.stubGlobal('localStorage', {
    getItem() {
      throw new Error('refused')
    },
  })
  setStaySignedIn(false)
  writeLastSeenAt(NOW)
  expect([isHapticsEnabled(), isAppLockEnabled(), isStaySignedIn(), readLastSeenAt()]).toEqual([
    true,
    false,
    true,
    null,
  ])
})
