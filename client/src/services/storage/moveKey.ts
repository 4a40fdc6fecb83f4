import type { StorageKey } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, removeKey, writeKey } from './browserStorage'

/**
 * Moves a text to another key; `changed` replaces the text on the way. It works even when the storage has no room for a
 * second copy. False when the browser refuses: the text is then still under the old key.
 */
export function moveKey(
  storage: KeyValueStorage,
  from: StorageKey,
  to: StorageKey,
  changed?: string,
): boolean {
  const text = readKey(storage, from)
  if (text === null) return false
  if (writeKey(storage, to, changed ?? text)) {
    removeKey(storage, from)
    return true
  }
  // If the storage refuses even the text that it already holds, it wouldn't take it back after a removal.
  if (!writeKey(storage, from, text)) return false
  // Without the old copy there may be enough room.
  removeKey(storage, from)
  if (writeKey(storage, to, changed ?? text)) return true
  writeKey(storage, from, text)
  return false
}
