import { useState } from 'react'
import type { StorageKey } from '../../data/storageKeys'
import { readJson, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'

/** A text that is kept on this device. If the browser can't store it, it is kept until the tab is closed. */
export function usePersistentState<T extends string | null>(key: StorageKey, initial: T) {
  const [value, setValue] = useState(() => {
    const stored = readJson(safeLocalStorage(), key)
    return stored === null || typeof stored === 'string' ? (stored as T) : initial
  })
  const set = (next: T) => {
    setValue(() => next)
    writeKey(safeLocalStorage(), key, JSON.stringify(next))
  }
  return [value, set] as const
}
