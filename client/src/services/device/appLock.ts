import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, safeLocalStorage, writeKey } from '../storage/browserStorage'

// The phone app can ask for a finger, a face or the device's code before it shows anything. These functions decide
// when.

/** How long the app may be away before it locks again. */
export const APP_LOCK_GRACE_MS = 2 * 60 * 1000
/**
 * The system's prompt sends the app to the background and back. Reports of this can still arrive for a moment after it.
 */
const BIOMETRIC_SETTLE_MS = 1500

export const isAppLockEnabled = () => readKey(safeLocalStorage(), STORAGE_KEYS.appLockEnabled) === 'true'

export function setAppLockEnabled(on: boolean) {
  writeKey(safeLocalStorage(), STORAGE_KEYS.appLockEnabled, String(on))
}

let promptActive = false

/** While the lock is shown, the phone's back button must not change the view behind it. */
export const isAppLockPromptActive = () => promptActive

export function setAppLockPromptActive(active: boolean) {
  promptActive = active
}

interface Boot {
  authSettled: boolean
  /** The decision is made once for each loaded page. */
  alreadyDecided: boolean
  /** This is the phone app, the lock is switched on, and somebody is signed in. */
  armed: boolean
  /** The lock was already on when the page started. */
  prefAtBoot: boolean
}

export function appLockBootDecision({ authSettled, alreadyDecided, armed, prefAtBoot }: Boot) {
  if (!authSettled || alreadyDecided) return 'wait'
  return armed && prefAtBoot ? 'lock' : 'open'
}

interface Return {
  backgroundedAt: number | null
  now: number
  graceMs?: number
}

/** A time in the future locks too: somebody may have set the clock back to get in. */
export function appLockResumeDecision({ backgroundedAt, now, graceMs = APP_LOCK_GRACE_MS }: Return) {
  if (backgroundedAt === null) return 'not-a-departure'
  const awayMs = now - backgroundedAt
  return awayMs >= 0 && awayMs < graceMs ? 'stay-unlocked' : 'lock'
}

interface Check {
  verifying: boolean
  settledAt: number
  now: number
  settleMs?: number
}

export function isBiometricSettling({ verifying, settledAt, now, settleMs = BIOMETRIC_SETTLE_MS }: Check) {
  const sinceMs = now - settledAt
  return verifying || (sinceMs >= 0 && sinceMs < settleMs)
}
