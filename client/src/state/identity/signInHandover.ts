import { useEffect } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { createStore, useStore } from '../../lib/store'
import { readKey, removeKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { sendWindowEvent } from '../../services/windowEvents'
import { clearHeldData, restoreHeldData } from '../heldData/restoreHeldData'
import { hashUserId } from './storageIdentity'

// One browser, several people. Everything that keeps a person's data learns of a sign-in at the same moment; the
// device changes hands once, here, and each of them then reads the storage again.

/** What an earlier person's portfolios and profile left behind. */
const PERSONAL_KEYS = [
  STORAGE_KEYS.legacyHoldings,
  STORAGE_KEYS.syncEnabled,
  STORAGE_KEYS.cloudPortfolioId,
  STORAGE_KEYS.portfolioHash,
  STORAGE_KEYS.portfolios,
  STORAGE_KEYS.unreadablePortfolios,
  STORAGE_KEYS.sharedProfile,
]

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
  if (storage && restoreHeldData(storage, { user: hashUserId(userId) }).outcome === 'restored') {
    sendWindowEvent('talvo-personal-restored')
    clearHeldData(storage)
  }
  const lastOnDevice = readKey(storage, STORAGE_KEYS.lastUserId)
  const isOthersStorage = lastOnDevice !== null && lastOnDevice !== userId
  const isOthersPage = lastHere !== null && lastHere !== userId
  if (isOthersStorage) for (const key of PERSONAL_KEYS) removeKey(storage, key)
  lastHere = userId
  if (isOthersStorage || isOthersPage) handovers.set((count) => count + 1)
  // Last: whoever is interrupted before this starts over.
  writeKey(storage, STORAGE_KEYS.lastUserId, userId)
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
