import type { StorageKey } from '../../data/storageKeys'
import { dropLateWrite, settleLateWrite } from './lateWrites'

/** The part of the browser's storage that the application uses; tests pass one of their own. */
export type KeyValueStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>

/** Reading the property itself can fail where a browser refuses storage. */
function guarded(read: () => Storage | undefined): Storage | null {
  try {
    return read() ?? null
  } catch {
    return null
  }
}

export const safeLocalStorage = () => guarded(() => globalThis.localStorage)
export const safeSessionStorage = () => guarded(() => globalThis.sessionStorage)

export function readKey(storage: KeyValueStorage | null, key: StorageKey): string | null {
  settleLateWrite(key)
  try {
    return storage?.getItem(key) ?? null
  } catch {
    return null
  }
}

/** False when the browser refuses: storage switched off, or full. */
export function writeKey(storage: KeyValueStorage | null, key: StorageKey, text: string): boolean {
  dropLateWrite(key)
  if (!storage) return false
  try {
    storage.setItem(key, text)
    return true
  } catch {
    return false
  }
}

export function removeKey(storage: KeyValueStorage | null, key: StorageKey): boolean {
  dropLateWrite(key)
  if (!storage) return false
  try {
    storage.removeItem(key)
    return true
  } catch {
    return false
  }
}

/** The value of a JSON text, or undefined when there is none that can be read. Its shape is the caller's to check. */
export function readJson(storage: KeyValueStorage | null, key: StorageKey): unknown {
  const text = readKey(storage, key)
  if (text === null) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Removes what the pattern names; returns how many went. All are found first: removing one moves the others. */
export function removeKeysMatching(storage: Storage | null, pattern: RegExp): number {
  let keys: string[] = []
  try {
    keys = Array.from({ length: storage?.length ?? 0 }, (_, i) => storage?.key(i) ?? '')
  } catch {
    return 0
  }
  return keys.filter((key) => pattern.test(key) && removeKey(storage, key as StorageKey)).length
}
