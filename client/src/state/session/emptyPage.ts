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

// A page that the browser keeps for "Back" hears nothing of a person who signs in and out meanwhile, and may still show
// what they had typed before. It finds out when it wakes up.

const lastDeparture = () => readKey(safeLocalStorage(), STORAGE_KEYS.lastDeparture)
let known = lastDeparture()

/** By the tab in which somebody leaves; the others only hear of it. */
export function noteDeparture({ isHeard }: { isHeard: boolean }) {
  // The note is missing once an account was deleted, with all that the browser kept.
  if (isHeard && lastDeparture() !== null) return
  writeKey(safeLocalStorage(), STORAGE_KEYS.lastDeparture, String(Date.now()))
}

/** What this page keeps in memory is read again from what is stored by now. */
export function emptyPage({ keepsFigures = false } = {}) {
  known = lastDeparture()
  if (!keepsFigures) {
    announceOtherFigures()
    sendWindowEvent('talvo-logout')
  }
  // An "Undo" would bring figures back, and a question may name them.
  toastStore.set([])
  withdrawQuestions()
  leaveTool()
  announceDeparture()
}

/**
 * For a page that opens: the tab may have shown another site while somebody left, and it alone can empty its storage.
 * What is typed in calculators says whose it is, and is seen to with the session.
 */
export function emptyTabStorage() {
  const [tab, departure] = [safeSessionStorage(), lastDeparture() ?? '']
  if ((readKey(tab, SESSION_KEYS.knownDeparture) ?? '') === departure) return
  removeKeysMatching(tab, new RegExp(`^${KEY_PREFIXES.quote}`))
  removeKey(tab, SESSION_KEYS.fundFees)
  removeKey(tab, SESSION_KEYS.fireHandoff)
  writeKey(tab, SESSION_KEYS.knownDeparture, departure)
}

/** For a page that may have slept through one. */
export function catchUpWithDepartures() {
  if (lastDeparture() !== known) emptyPage()
}
