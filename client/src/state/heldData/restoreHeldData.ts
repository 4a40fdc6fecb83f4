import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, removeKey } from '../../services/storage/browserStorage'
import { moveKey } from '../../services/storage/moveKey'
import { HELD_ON_REVOKE_KEYS } from '../identity/keyRegistry'
import { joinStoredPortfolios } from '../portfolio/joinStored'
import { isEmptyGuestValue } from './emptyValue'
import {
  discardHeldData,
  HELD_MANIFEST_KEY,
  hasHeldCopy,
  heldKey,
  readHeldManifest,
  writeHeldManifest,
} from './manifest'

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
  const putBack = (key: StorageKey): boolean => {
    const live = readKey(storage, key)
    const isFree = live === null || isEmptyGuestValue(key, live)
    // The person has worked here since the first try: that work is newer.
    if (!isFree && !manifest.keys.includes(key)) return false
    // Portfolios made without an account stay at any sign-in.
    return !isFree && key === STORAGE_KEYS.portfolios
      ? joinStoredPortfolios(storage, heldKey(key))
      : moveKey(storage, heldKey(key), key)
  }
  const keys = HELD_ON_REVOKE_KEYS.filter((key) => hasHeldCopy(storage, key) && putBack(key))
  // Never longer than what it replaces: a full storage takes it, too.
  writeHeldManifest(storage, { ...manifest, keys: [] })
  return { outcome: 'restored', keys }
}

/** After a restore was applied. The hold goes on for as long as a copy waits. */
export function clearHeldData(storage: KeyValueStorage) {
  const isWaiting = HELD_ON_REVOKE_KEYS.some((key) => hasHeldCopy(storage, key))
  if (!isWaiting) removeKey(storage, HELD_MANIFEST_KEY)
}
