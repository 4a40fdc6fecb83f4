import type { StorageKey } from '../../data/storageKeys'
import { dropLateWrite, settleLateWrite } from './lateWrites'

/** The part of the browser's storage that the application uses; tests can pass their own. */
export type KeyValueStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>

/** Where a browser refuses storage, even reading the property `localStorage` can fail. */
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

/** False when the browser refuses, because storage is switched off or full. */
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

/** The value of a JSON text, or undefined without a readable one. The caller must check its shape. */
export function readJson(storage: KeyValueStorage | null, key: StorageKey): unknown {
  const text = readKey(storage, key)
  if (text === null) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/**
 * Removes the keys that match, and returns how many there were. The keys are collected first, since removing one
 * changes the numbers of the others.
 */
export function removeKeysMatching(storage: Storage | null, pattern: RegExp): number {
  let keys: string[] = []
  try {
    keys = Array.from({ length: storage?.length ?? 0 }, (_, i) => storage?.key(i) ?? '')
  } catch {
    return 0
  }
  return keys.filter((key) => pattern.test(key) && removeKey(storage, key as StorageKey)).length
}
