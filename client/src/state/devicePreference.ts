import { useEffect, useState } from 'react'
import type { StorageKey } from '../data/storageKeys'
import type { WindowEvents } from '../data/windowEvents'
import { readKey, safeLocalStorage, writeKey } from '../services/storage/browserStorage'
import { onWindowEvent, sendWindowEvent } from '../services/windowEvents'

interface DevicePreference<T extends string | boolean> {
  key: StorageKey
  /** Turns the stored text into a value. Without a usable text it is the default. */
  read: (stored: string | null) => T
  /** The event that brings the value of the account's synced preferences. `accept` returns null if it can't be used. */
  restoreEvent: keyof WindowEvents
  accept: (detail: unknown) => T | null
}

/**
 * A preference that this device remembers. It also takes over the account's value, and announces each change so that
 * the account gets it too.
 */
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
