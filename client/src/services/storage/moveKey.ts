import type { StorageKey } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, removeKey, writeKey } from './browserStorage'

/**
 * Moves a text to another key, also in a storage that is too full for a second copy. False when the browser
 * refuses: the text is then where it was.
 */
export function moveKey(storage: KeyValueStorage, from: StorageKey, to: StorageKey): boolean {
  const text = readKey(storage, from)
  if (text === null) return false
  if (writeKey(storage, to, text)) {
    removeKey(storage, from)
    return true
  }
  // A refused write leaves both keys as they were. Without the first copy there may be room.
  removeKey(storage, from)
  if (writeKey(storage, to, text)) return true
  writeKey(storage, from, text)
  return false
}
