import { useEffect } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { createStore, useStore } from '../../lib/store'
import { readKey, removeKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { sendWindowEvent } from '../../services/windowEvents'
import { clearHeldData, restoreHeldData } from '../heldData/restoreHeldData'
import { STORAGE_KEY_REGISTRY } from './keyRegistry'
import { hashUserId } from './storageIdentity'

// One browser, several people. Everything that keeps a person's data learns of a sign-in at the same moment; the
// device changes hands once, here, and each of them then reads the storage again.

/** What an earlier person may have left behind. */
const ACCOUNT_KEYS = STORAGE_KEY_REGISTRY.filter(({ scope }) => scope === 'account').map(({ key }) => key)

/** Counts how often this page passed from one person to another. */
const handovers = createStore(0)

let present: string | null = null
/** Outlives the sign-out: another tab may have written the next person's id in the meantime. */
let lastHere: string | null = null

/** Says who is signed in, or null; every provider of personal data does, and the first one counts. */
export function receivePerson(userId: string | null) {
  if (userId === present) return
  present = userId
  if (!userId) return

  const storage = safeLocalStorage()
  const lastOnDevice = readKey(storage, STORAGE_KEYS.lastUserId)
  const isOthersStorage = lastOnDevice !== null && lastOnDevice !== userId
  const isOthersPage = lastHere !== null && lastHere !== userId
  lastHere = userId
  // Before anything comes back below, and the old id before the new: whatever interrupts this, one person's data never
  // passes for another's.
  if (isOthersStorage) for (const key of [...ACCOUNT_KEYS, STORAGE_KEYS.lastUserId]) removeKey(storage, key)
  writeKey(storage, STORAGE_KEYS.lastUserId, userId)
  if (storage) {
    const { keys } = restoreHeldData(storage, { user: hashUserId(userId) })
    // Only then is there anything to read again. A page whose storage is full may know more than is stored.
    if (keys.length > 0) sendWindowEvent('talvo-personal-restored')
    clearHeldData(storage)
  }
  if (isOthersStorage || isOthersPage) handovers.set((count) => count + 1)
}

/**
 * For a provider that holds personal data in memory: reports who is signed in, and answers a number that changes
 * when the data in memory is an earlier person's.
 */
export function useHandover(userId: string | undefined): number {
  useEffect(() => {
    receivePerson(userId ?? null)
    // The person can sign out and in again where no provider stands: that sign-in must count, too.
    return () => receivePerson(null)
  }, [userId])
  return useStore(handovers)
}
