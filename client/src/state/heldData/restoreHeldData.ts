import type { StorageKey } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, removeKey } from '../../services/storage/browserStorage'
import { moveKey } from '../../services/storage/moveKey'
import { HELD_ON_REVOKE_KEYS } from '../identity/keyRegistry'
import { isEmptyGuestValue } from './emptyValue'
import { discardHeldData, HELD_MANIFEST_KEY, heldKey, readHeldManifest, writeHeldManifest } from './manifest'

export interface RestoreResult {
  outcome: 'none' | 'discarded' | 'restored'
  /** What was written back. */
  keys: StorageKey[]
}

/**
 * At a sign-in: gives a person back what was held for them, and drops what was held for another. A copy goes only
 * once it is back in its place; one that the storage refuses waits, with the manifest, for the next sign-in.
 */
export function restoreHeldData(storage: KeyValueStorage, { user }: { user: string }): RestoreResult {
  const manifest = readHeldManifest(storage)
  if (!manifest) return { outcome: 'none', keys: [] }
  if (manifest.user !== user) {
    discardHeldData(storage)
    return { outcome: 'discarded', keys: [] }
  }
  const waiting = HELD_ON_REVOKE_KEYS.filter((key) => readKey(storage, heldKey(key)) !== null)
  const mayReplace = (key: StorageKey) => {
    if (!manifest.left?.includes(key)) return true
    // The person has worked here since the first try: that work is newer.
    const live = readKey(storage, key)
    return live === null || isEmptyGuestValue(key, live)
  }
  const keys = waiting.filter((key) => mayReplace(key) && moveKey(storage, heldKey(key), key))
  const left = waiting.filter((key) => !keys.includes(key))
  if (left.length === 0) {
    removeKey(storage, HELD_MANIFEST_KEY)
  } else if (!writeHeldManifest(storage, { ...manifest, keys: left, left })) {
    removeKey(storage, HELD_MANIFEST_KEY)
    if (!writeHeldManifest(storage, { ...manifest, keys: [], left })) writeHeldManifest(storage, manifest)
  }
  return { outcome: 'restored', keys }
}

/** After a restore was applied. What could not be written back yet stays. */
export function clearHeldData(storage: KeyValueStorage) {
  if (!readHeldManifest(storage)?.left?.length) discardHeldData(storage)
}
