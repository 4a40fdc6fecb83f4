import { dropLateWrites } from '../../services/storage/lateWrites'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { sendWindowEvent } from '../../services/windowEvents'
import { DEVICE_PREF_KEYS, PHONE_DEVICE_KEYS } from './keyRegistry'

/** The last departure tells pages that sleep to empty themselves. */
const KEPT: readonly string[] = [...DEVICE_PREF_KEYS, ...PHONE_DEVICE_KEYS, STORAGE_KEYS.lastDeparture]

/** What waits for the return of somebody else. What belongs to the deleted account itself has gone before. */
const OF_OTHERS = /^(talvo_held|tool_u)/

/**
 * For a deleted account: removes everything but the device's own preferences and what waits for other people. Throws if
 * the browser refuses.
 */
export function wipeLocalDataKeepDevicePrefs() {
  dropLateWrites()
  for (const key of Object.keys(localStorage)) {
    if (!KEPT.includes(key) && !OF_OTHERS.test(key)) localStorage.removeItem(key)
  }
  // The phone has planned the next reminder already.
  sendWindowEvent('talvo:reminder-pref')
}
