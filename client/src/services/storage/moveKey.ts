import type { StorageKey } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, removeKey, writeKey } from './browserStorage'

/**
 * Moves a text to another key, changed on the way if `changed` is given, also in a storage that is too full for a
 * second copy. False when the browser refuses: the text is then where it was.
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
  // A storage that refuses even what it holds would not take the text back.
  if (!writeKey(storage, from, text)) return false
  // Without the first copy there may be room.
  removeKey(storage, from)
  if (writeKey(storage, to, changed ?? text)) return true
  writeKey(storage, from, text)
  return false
}
