// A person's figures in this browser's storage. The key "talvo_last_user_id" says to whom they belong: without it, they
// are a guest's.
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
import { discardHeldData, type HoldReason, readHeldManifest } from '../../heldData/manifest'
import { clearHeldData, restoreHeldData } from '../../heldData/restoreHeldData'
import { STORAGE_KEY_REGISTRY } from '../../identity/keyRegistry'
import { hashUserId } from '../../identity/storageIdentity'
import { purgeToolKeysOf, purgeToolSessions, purgeToolSessionsExcept } from '../../identity/toolStorageKeys'
import { bringPlansBack, isPlanKey, putPlansAside } from '../../identity/savedPlans'

const ACCOUNT_KEYS = STORAGE_KEY_REGISTRY.filter(({ scope }) => scope === 'account').map(({ key }) => key)
const REMOVED_KEYS = ACCOUNT_KEYS.filter((key) => !isPlanKey(key))

/** The person to whom the figures on this device belong; null for a guest's, or when there are none. */
export const ownerOfFigures = () => readKey(safeLocalStorage(), STORAGE_KEYS.lastUserId)

/** Whether the person's figures are kept until they sign in again. */
export const areFiguresAside = (userId: string) =>
  readHeldManifest(safeLocalStorage())?.user === hashUserId(userId)

/** In a full storage, exchange rates and prices are removed to make room: they can be fetched again. */
function insist(write: () => boolean): boolean {
  if (write()) return true
  clearQuoteCache()
  removeKey(safeLocalStorage(), STORAGE_KEYS.marketSnapshot)
  return write()
}

/**
 * Saved plans wait for their owner, since no account has them. The key with the owner is removed last: if this is
 * interrupted, one person's figures never count as another's.
 */
export function removeFigures() {
  const storage = safeLocalStorage()
  const owner = ownerOfFigures()
  for (const key of REMOVED_KEYS) removeKey(storage, key)
  if (storage && owner) putPlansAside(storage, hashUserId(owner))
  // Without these times, the next person's settings are requested at once.
  for (const key of [STORAGE_KEYS.prefsPulledAt, STORAGE_KEYS.columnsPulledAt]) removeKey(storage, key)
  removeKey(storage, STORAGE_KEYS.lastUserId)
}

/** For a deleted account: removes all that this browser keeps for it, and nothing of anybody else. */
export function forgetAccount(userId: string) {
  if (ownerOfFigures() === userId) removeFigures()
  if (areFiguresAside(userId)) discardHeldData(safeLocalStorage())
  purgeToolKeysOf(userId)
}

/** Each tab has its own session storage, which only the tab itself can empty. */
export function removeTabFigures(userId: string, { keepsForms }: { keepsForms: boolean }) {
  removeKey(safeSessionStorage(), SESSION_KEYS.fireHandoff)
  if (!keepsForms) purgeToolSessions(userId)
}

/**
 * A tab that showed another website while a person signed out still has what they had typed. Only the forms of the
 * person who is signed in stay, and those of a person whose data is held for their return.
 */
export function removeLeftForms(userId?: string) {
  const expected = readHeldManifest(safeLocalStorage())?.user ?? ''
  purgeToolSessionsExcept(userId === undefined ? [expected] : [expected, hashUserId(userId)])
}

/** Returns whether the stored figures were replaced. */
export function takeOverFigures(userId: string): boolean {
  const storage = safeLocalStorage()
  const owner = ownerOfFigures()
  const wereOthers = owner !== null && owner !== userId
  if (wereOthers) removeFigures()
  // Without this key, the figures would count as a guest's after the sign-out.
  insist(() => writeKey(storage, STORAGE_KEYS.lastUserId, userId))
  if (!storage) return wereOthers
  const { keys } = restoreHeldData(storage, { user: hashUserId(userId) })
  clearHeldData(storage)
  const hasPlans = bringPlansBack(storage, hashUserId(userId))
  return wereOthers || keys.length > 0 || hasPlans
}

/** Keeps the figures for the person's return. False when the storage refuses: the figures are then still in use. */
export function putFiguresAside(userId: string, reason: HoldReason): boolean {
  const storage = safeLocalStorage()
  if (!storage) return false
  return insist(() => holdGuestData(storage, { user: hashUserId(userId), reason, now: Date.now() }).ok)
}
