import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, removeKey } from '../../services/storage/browserStorage'
import { moveKey } from '../../services/storage/moveKey'
import { HELD_ON_REVOKE_KEYS } from '../identity/keyRegistry'
import { joinStoredPortfolios } from '../portfolio/joinStored'
import { isGuestsPress } from '../portfolio/sync/cloudSync'
import { isPlanKey, movePlans } from '../identity/savedPlans'
import { isEmptyGuestValue } from './emptyValue'
import {
  HELD_MANIFEST_KEY,
  hasHeldCopy,
  heldKey,
  isAnythingHeld,
  readHeldManifest,
  writeHeldManifest,
} from './manifest'

export interface RestoreResult {
  outcome: 'none' | 'restored'
  /** The keys that were written back. */
  keys: StorageKey[]
}

/**
 * At a sign-in: gives a person back what was held for them. What is held for another person stays hidden. A copy is
 * removed only once it is back in its place. A copy that the storage refuses stays, with the manifest, until the next
 * sign-in.
 */
export function restoreHeldData(storage: KeyValueStorage, { user }: { user: string }): RestoreResult {
  const manifest = readHeldManifest(storage)
  if (!manifest) return { outcome: 'none', keys: [] }
  if (manifest.user !== user) {
    // From now on, both people can read this reason in the sign-in dialog, so it has to be true of both.
    writeHeldManifest(storage, { ...manifest, reason: 'ended' })
    // Theme and language are about to be this person's. At the owner's return they must not pass for a new choice.
    removeKey(storage, heldKey(STORAGE_KEYS.agreedSettings))
    return { outcome: 'none', keys: [] }
  }
  // As a guest, this person has just turned the sync on.
  if (isGuestsPress(readKey(storage, STORAGE_KEYS.syncEnabled))) {
    removeKey(storage, heldKey(STORAGE_KEYS.syncEnabled))
  }
  const putBack = (key: StorageKey): boolean => {
    // A guest may have saved some too.
    if (isPlanKey(key)) return movePlans(storage, heldKey(key), key)
    const live = readKey(storage, key)
    const isFree = live === null || isEmptyGuestValue(key, live)
    // The person has used this device since the first try, so the data in use is newer.
    if (!isFree && !manifest.keys.includes(key)) return false
    // Portfolios that were made without an account are kept at every sign-in.
    return !isFree && key === STORAGE_KEYS.portfolios
      ? joinStoredPortfolios(storage, heldKey(key))
      : moveKey(storage, heldKey(key), key)
  }
  const keys = HELD_ON_REVOKE_KEYS.filter((key) => hasHeldCopy(storage, key) && putBack(key))
  // The new manifest is never longer than the old one, so it fits into a full storage.
  writeHeldManifest(storage, { ...manifest, keys: [] })
  return { outcome: 'restored', keys }
}

/** To be called after a restore. The manifest stays for as long as a copy still waits. */
export function clearHeldData(storage: KeyValueStorage) {
  if (!isAnythingHeld(storage)) removeKey(storage, HELD_MANIFEST_KEY)
}
