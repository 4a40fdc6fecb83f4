import { useEffect, useState } from 'react'
import type { StorageKey } from '../data/storageKeys'
import type { WindowEvents } from '../data/windowEvents'
import { readKey, safeLocalStorage, writeKey } from '../services/storage/browserStorage'
import { onWindowEvent, sendWindowEvent } from '../services/windowEvents'

interface DevicePreference<T extends string | boolean> {
  key: StorageKey
  /** What a stored text means, the default included. */
  read: (stored: string | null) => T
  /** Brings a value from the account's synced preferences; `accept` returns null for one that can't be used. */
  restoreEvent: keyof WindowEvents
  accept: (detail: unknown) => T | null
}

/** A choice that this device remembers, that follows the account's, and whose changes are announced to its sync. */
export function useDevicePreference<T extends string | boolean>({
  key,
  read,
  restoreEvent,
  accept,
}: DevicePreference<T>) {
  const [value, setValue] = useState(() => read(readKey(safeLocalStorage(), key)))

  useEffect(() => {
    writeKey(safeLocalStorage(), key, String(value))
    sendWindowEvent('talvo-prefs-changed')
  }, [key, value])

  useEffect(
    () =>
      onWindowEvent(restoreEvent, (detail) => {
        const restored = accept(detail)
        if (restored !== null) setValue(() => restored)
      }),
    [restoreEvent, accept],
  )
  return [value, setValue] as const
}
