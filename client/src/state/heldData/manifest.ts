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
/** After this the sign-in dialog no longer speaks of it; the data waits on. */
export const HELD_MAX_AGE_MS = 30 * 24 * 3_600_000
/** A stronger reason replaces a weaker one. */
export const HOLD_REASON_PRIORITY = { revoked: 2, away: 1, ended: 0 } as const

export type HoldReason = keyof typeof HOLD_REASON_PRIORITY

export interface HeldDataManifest {
  version: 1
  /** `hashUserId` of the person whose data is held. */
  user: string
  /** Milliseconds: when the hold began. */
  at: number
  reason: HoldReason
  /**
   * What was held. A copy whose key isn't listed has been through a restore that couldn't write it back: it is newer
   * than nothing, but not than what is live.
   */
  keys: string[]
}

export const heldKey = (key: StorageKey): StorageKey => `${HELD_KEY_PREFIX}${key}`

export const hasHeldCopy = (storage: KeyValueStorage, key: StorageKey) =>
  readKey(storage, heldKey(key)) !== null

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

/** Another person's data is dropped, never shown. */
export function discardHeldData(storage: KeyValueStorage | null) {
  for (const key of HELD_ON_REVOKE_KEYS) removeKey(storage, heldKey(key))
  removeKey(storage, HELD_MANIFEST_KEY)
}

/** For the person who signs in again: why they were signed out, while that is recent. */
export function heldReasonIfRecent(storage: KeyValueStorage | null, nowMs: number): HoldReason | null {
  const manifest = readHeldManifest(storage)
  return manifest && nowMs - manifest.at <= HELD_MAX_AGE_MS ? manifest.reason : null
}
