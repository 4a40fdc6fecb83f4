import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import {
  type KeyValueStorage,
  readJson,
  readKey,
  removeKey,
  writeKey,
} from '../../services/storage/browserStorage'
import { HELD_ON_REVOKE_KEYS } from '../identity/keyRegistry'

export const HELD_KEY_PREFIX = 'talvo_held:'
export const HELD_MANIFEST_KEY = STORAGE_KEYS.heldManifest
/** After this time the sign-in dialog no longer mentions the data. It is still kept. */
export const HELD_MAX_AGE_MS = 30 * 24 * 3_600_000
/** A stronger reason replaces a weaker one. */
export const HOLD_REASON_PRIORITY = { revoked: 2, away: 1, ended: 0 } as const

export type HoldReason = keyof typeof HOLD_REASON_PRIORITY

export interface HeldDataManifest {
  version: 1
  /** The id of the person whose data is held, as `hashUserId` returns it. */
  user: string
  /** When the hold began, in milliseconds. */
  at: number
  reason: HoldReason
  /**
   * The keys that were held. If a copy's key isn't listed, an earlier restore couldn't write the copy back: it may then
   * replace an untouched default, but not newer data.
   */
  keys: string[]
}

export const heldKey = (key: StorageKey): StorageKey => `${HELD_KEY_PREFIX}${key}`

export const hasHeldCopy = (storage: KeyValueStorage, key: StorageKey) =>
  readKey(storage, heldKey(key)) !== null

export const isAnythingHeld = (storage: KeyValueStorage) =>
  HELD_ON_REVOKE_KEYS.some((key) => hasHeldCopy(storage, key))

const isTextList = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every((item) => typeof item === 'string')

const isReason = (value: unknown): value is HoldReason =>
  typeof value === 'string' && Object.hasOwn(HOLD_REASON_PRIORITY, value)

export function readHeldManifest(storage: KeyValueStorage | null): HeldDataManifest | null {
  const stored = readJson(storage, HELD_MANIFEST_KEY)
  if (!isRecord(stored)) return null
  const { version, user, at, reason, keys } = stored
  if (version !== 1 || typeof user !== 'string' || user === '' || !isReason(reason) || !isTextList(keys))
    return null
  if (typeof at !== 'number' || !Number.isFinite(at)) return null
  return { version, user, at, reason, keys }
}

export const writeHeldManifest = (storage: KeyValueStorage | null, manifest: HeldDataManifest) =>
  writeKey(storage, HELD_MANIFEST_KEY, JSON.stringify(manifest))

/** Removes all that is held, and the note of whose it is. */
export function discardHeldData(storage: KeyValueStorage | null) {
  for (const key of HELD_ON_REVOKE_KEYS) removeKey(storage, heldKey(key))
  removeKey(storage, HELD_MANIFEST_KEY)
}

/** Why the session ended, for the person who signs in again; null when that was long ago. */
export function heldReasonIfRecent(storage: KeyValueStorage | null, nowMs: number): HoldReason | null {
  const manifest = readHeldManifest(storage)
  return manifest && nowMs - manifest.at <= HELD_MAX_AGE_MS ? manifest.reason : null
}
