import { dropLateWrites } from '../../services/storage/lateWrites'
import { DEVICE_PREF_KEYS, PHONE_DEVICE_KEYS } from './keyRegistry'

/** For a deleted account: removes everything but the device's own preferences. Throws if the browser refuses. */
export function wipeLocalDataKeepDevicePrefs() {
  const kept = [...DEVICE_PREF_KEYS, ...PHONE_DEVICE_KEYS].map(
    (key) => [key, localStorage.getItem(key)] as const,
  )
  dropLateWrites()
  localStorage.clear()
  for (const [key, text] of kept) if (text !== null) localStorage.setItem(key, text)
}
