// A person's figures in this browser's storage. "talvo_last_user_id" says whose they are: without it they are a
// guest's.
import { SESSION_KEYS, STORAGE_KEYS } from '../../../data/storageKeys'
import { clearQuoteCache } from '../../../services/market/tickerService'
import {
  readKey,
  removeKey,
  safeLocalStorage,
  safeSessionStorage,
  writeKey,
} from '../../../services/storage/browserStorage'
import { holdGuestData } from '../../heldData/holdGuestData'
import { type HoldReason, readHeldManifest } from '../../heldData/manifest'
import { clearHeldData, restoreHeldData } from '../../heldData/restoreHeldData'
import { STORAGE_KEY_REGISTRY } from '../../identity/keyRegistry'
import { hashUserId } from '../../identity/storageIdentity'
import { purgeToolSessions, purgeToolSessionsExcept } from '../../identity/toolStorageKeys'

const ACCOUNT_KEYS = STORAGE_KEY_REGISTRY.filter(({ scope }) => scope === 'account').map(({ key }) => key)

/** Null when the figures on this device are a guest's, or nobody's. */
export const ownerOfFigures = () => readKey(safeLocalStorage(), STORAGE_KEYS.lastUserId)

/** Whether they wait for their owner's return. */
export const areFiguresAside = (userId: string) =>
  readHeldManifest(safeLocalStorage())?.user === hashUserId(userId)

/** In a full storage, rates and prices make room: they are soon asked for again. */
function insist(write: () => boolean): boolean {
  if (write()) return true
  clearQuoteCache()
  removeKey(safeLocalStorage(), STORAGE_KEYS.marketSnapshot)
  return write()
}

/** The mark goes last: whatever interrupts this, one person's figures never pass for another's. */
export function removeFigures() {
  const storage = safeLocalStorage()
  for (const key of ACCOUNT_KEYS) removeKey(storage, key)
  // The next person's settings are asked for at once.
  for (const key of [STORAGE_KEYS.prefsPulledAt, STORAGE_KEYS.columnsPulledAt]) removeKey(storage, key)
  removeKey(storage, STORAGE_KEYS.lastUserId)
}

/** Each tab has a storage of its own, which only it can empty. */
export function removeTabFigures(userId: string, { keepsForms }: { keepsForms: boolean }) {
  removeKey(safeSessionStorage(), SESSION_KEYS.fireHandoff)
  if (!keepsForms) purgeToolSessions(userId)
}

/**
 * A tab that was elsewhere when somebody left still has what they had typed. It stays for whoever is here, and for
 * whoever is expected back.
 */
export function removeLeftForms(userId?: string) {
  const expected = readHeldManifest(safeLocalStorage())?.user ?? ''
  purgeToolSessionsExcept(userId === undefined ? [expected] : [expected, hashUserId(userId)])
}

/** Returns whether other figures are in their place now. */
export function takeOverFigures(userId: string): boolean {
  const storage = safeLocalStorage()
  const owner = ownerOfFigures()
  const wereOthers = owner !== null && owner !== userId
  if (wereOthers) removeFigures()
  // Without the mark they would be a guest's after the sign-out.
  insist(() => writeKey(storage, STORAGE_KEYS.lastUserId, userId))
  if (!storage) return wereOthers
  const { keys } = restoreHeldData(storage, { user: hashUserId(userId) })
  clearHeldData(storage)
  return wereOthers || keys.length > 0
}

/**
 * Their account is being deleted. Its other tabs hear that the session was ended elsewhere, perhaps before the answer
 * is here, and then they keep nothing for a return.
 */
export function markAccountEnding(userId: string | null) {
  if (userId) writeKey(safeLocalStorage(), STORAGE_KEYS.accountEnding, `${Date.now()} ${userId}`)
  else removeKey(safeLocalStorage(), STORAGE_KEYS.accountEnding)
}

/** A page that was closed before the answer came has left its mark, and perhaps the account is still there. */
const LONGEST_ENDING_MS = 60_000

export function isAccountEnding(userId: string) {
  const [since, user] = (readKey(safeLocalStorage(), STORAGE_KEYS.accountEnding) ?? '').split(' ')
  return user === userId && Math.abs(Date.now() - Number(since)) < LONGEST_ENDING_MS
}

/** For their return. False when the storage refuses: the figures are then where they were. */
export function putFiguresAside(userId: string, reason: HoldReason): boolean {
  const storage = safeLocalStorage()
  if (!storage) return false
  return insist(() => holdGuestData(storage, { user: hashUserId(userId), reason, now: Date.now() }).ok)
}
