import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, removeKey, safeLocalStorage, writeKey } from '../storage/browserStorage'

/** Without any activity for this long, a session ends. */
export const IDLE_SIGNOUT_MS = 30 * 60 * 1000
export const PHONE_IDLE_SIGNOUT_MS = 2 * 60 * 60 * 1000

interface Absence<Unknown> {
  lastSeenAt: number | null
  now: number
  graceMs: number
  /** Returned when it isn't known how long the person was away. */
  onUnknown: Unknown
}

export function idleSessionDecision<Unknown>({ lastSeenAt, now, graceMs, onUnknown }: Absence<Unknown>) {
  const awayMs = lastSeenAt === null ? Number.NaN : now - lastSeenAt
  if (!Number.isFinite(awayMs) || awayMs < 0) return onUnknown
  return awayMs >= graceMs ? 'end' : 'keep'
}

/** Yes, unless the person chose otherwise. */
export const isStaySignedIn = () => readKey(safeLocalStorage(), STORAGE_KEYS.staySignedIn) !== 'false'

export function setStaySignedIn(on: boolean) {
  if (on) removeKey(safeLocalStorage(), STORAGE_KEYS.staySignedIn)
  else writeKey(safeLocalStorage(), STORAGE_KEYS.staySignedIn, 'false')
}

export function readLastSeenAt(): number | null {
  const text = readKey(safeLocalStorage(), STORAGE_KEYS.lastSeenAt)
  const time = text?.trim() ? Number(text) : Number.NaN
  return Number.isFinite(time) ? time : null
}

export function writeLastSeenAt(time: number | null) {
  if (time === null) removeKey(safeLocalStorage(), STORAGE_KEYS.lastSeenAt)
  else writeKey(safeLocalStorage(), STORAGE_KEYS.lastSeenAt, String(time))
}

/** Events that show that somebody is using the page. */
export const ACTIVITY_EVENTS = [
  'pointerdown',
  'pointermove',
  'keydown',
  'wheel',
  'touchstart',
  'scroll',
] as const
export const ACTIVITY_CHECK_MS = 30_000
