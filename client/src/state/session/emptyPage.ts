import { KEY_PREFIXES, SESSION_KEYS, STORAGE_KEYS } from '../../data/storageKeys'
import {
  readKey,
  removeKey,
  removeKeysMatching,
  safeLocalStorage,
  safeSessionStorage,
  writeKey,
} from '../../services/storage/browserStorage'
import { sendWindowEvent } from '../../services/windowEvents'
import { leaveTool } from '../backStack/historyEntry'
import { withdrawQuestions } from '../questions/questions'
import { toastStore } from '../toasts/toasts'
import { announceOtherFigures } from './personalFigures'
import { announceDeparture } from './session'

// A page that the browser keeps for "Back" isn't told when a person signs in or out meanwhile, and may still show what
// they had typed. So it checks this when it is shown again.

const lastDeparture = () => readKey(safeLocalStorage(), STORAGE_KEYS.lastDeparture)
let known = lastDeparture()

/** Called in the tab in which a person signs out, and in the others when they learn of it. */
export function noteDeparture({ isHeard }: { isHeard: boolean }) {
  // No time is stored after an account was deleted, because that removes everything. It is then stored again.
  if (isHeard && lastDeparture() !== null) return
  writeKey(safeLocalStorage(), STORAGE_KEYS.lastDeparture, String(Date.now()))
}

/** Removes what this page keeps in memory. The owners then read again what is stored now. */
export function emptyPage({ keepsFigures = false } = {}) {
  known = lastDeparture()
  if (!keepsFigures) {
    announceOtherFigures()
    sendWindowEvent('talvo-logout')
  }
  // An "Undo" in a toast would bring figures back, and a question may mention them.
  toastStore.set([])
  withdrawQuestions()
  leaveTool()
  announceDeparture()
}

/**
 * For a page that opens. The tab may have shown another website while a person signed out, and only the tab itself can
 * empty its session storage. The calculators' forms have keys with an owner, and are handled with the session.
 */
export function emptyTabStorage() {
  const [tab, departure] = [safeSessionStorage(), lastDeparture() ?? '']
  if ((readKey(tab, SESSION_KEYS.knownDeparture) ?? '') === departure) return
  removeKeysMatching(tab, new RegExp(`^${KEY_PREFIXES.quote}`))
  removeKey(tab, SESSION_KEYS.fundFees)
  removeKey(tab, SESSION_KEYS.fireHandoff)
  writeKey(tab, SESSION_KEYS.knownDeparture, departure)
}

/** For a page that may have missed a sign-out while it was asleep. */
export function catchUpWithDepartures() {
  if (lastDeparture() !== known) emptyPage()
}
