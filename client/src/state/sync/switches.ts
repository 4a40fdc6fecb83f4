// Whether each kind of a person's data is synced to their other devices. The account decides; this device stores what
// the account last said.
import { useSyncExternalStore } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { createStore } from '../../lib/store'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'

/** Most kinds are synced unless the account says otherwise. Columns are synced only if it says so. */
const KINDS = {
  preferences: { key: STORAGE_KEYS.prefsSync, isOnAtFirst: true },
  columns: { key: STORAGE_KEYS.columnsSync, isOnAtFirst: false },
  personal: { key: STORAGE_KEYS.personalSyncEnabled, isOnAtFirst: true },
} as const

export type SyncedKind = keyof typeof KINDS

const changes = createStore(0)

export function isSyncOn(kind: SyncedKind): boolean {
  const { key, isOnAtFirst } = KINDS[kind]
  return (readKey(safeLocalStorage(), key) ?? String(isOnAtFirst)) === 'true'
}

export function noteSyncSwitch(kind: SyncedKind, on: boolean) {
  writeKey(safeLocalStorage(), KINDS[kind].key, String(on))
  changes.set((count) => count + 1)
}

export const useSyncSwitch = (kind: SyncedKind) =>
  useSyncExternalStore(changes.subscribe, () => isSyncOn(kind))
