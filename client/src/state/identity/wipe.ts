import { dropLateWrites } from '../../services/storage/lateWrites'
import { DEVICE_PREF_KEYS, PHONE_DEVICE_KEYS } from './keyRegistry'

/** After an account was deleted: everything but how this device looks and behaves. A refusal reaches the caller. */
export function wipeLocalDataKeepDevicePrefs() {
  const kept = [...DEVICE_PREF_KEYS, ...PHONE_DEVICE_KEYS].map(
    (key) => [key, localStorage.getItem(key)] as const,
  )
  dropLateWrites()
  localStorage.clear()
  for (const [key, text] of kept) if (text !== null) localStorage.setItem(key, text)
}
