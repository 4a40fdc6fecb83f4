import type { StorageKey } from '../../data/storageKeys'
import {
  removeKey,
  removeKeysMatching,
  safeLocalStorage,
  safeSessionStorage,
} from '../../services/storage/browserStorage'
import {
  currentStorageScope,
  getStorageIdentity,
  hashUserId,
  isStorageScopeResolved,
  type StorageIdentity,
  setStorageIdentity,
} from './storageIdentity'

/** "session" keys live in the tab's own storage, the others in the browser's. */
export type ToolStorageKind = 'config' | 'autosave' | 'shared' | 'session'

/** The key of a calculator's data for the current person; null while nobody is known. */
export const toolStorageKey = (kind: ToolStorageKind, tool: string): StorageKey | null =>
  isStorageScopeResolved() ? scopedToolKey(kind, tool, currentStorageScope()) : null

/** The same for one person, who may not be the current one. */
export function scopedToolKey(kind: ToolStorageKind, tool: string, scope: string): StorageKey {
  switch (kind) {
    case 'config':
      return `tool_${scope}_${tool}`
    case 'autosave':
    case 'shared':
      return `tool_${scope}_${tool}_${kind}`
    case 'session':
      return `toolsess_${scope}_${tool}`
  }
}

const removeToolKeys = (pattern: RegExp) =>
  removeKeysMatching(safeLocalStorage(), pattern) + removeKeysMatching(safeSessionStorage(), pattern)

/** Keys that say nothing of whose they are. Returns how many went. */
export const purgeUnscopedToolKeys = () => removeToolKeys(/^(tool|toolsess)_(?!(guest|u[0-9a-z]+)_)/)

export const purgeGuestToolKeys = () => removeToolKeys(/^(tool|toolsess)_guest_/)

/** What one person has typed into this tab's calculators. Forms that they let the browser keep stay. */
export const purgeToolSessions = (userId: string) =>
  removeKeysMatching(safeSessionStorage(), new RegExp(`^toolsess_${hashUserId(userId)}_`))

/** The same for everybody with an account but these, who are named as the keys name them. */
export function purgeToolSessionsExcept(scopes: string[]) {
  const storage = safeSessionStorage()
  for (const key of Object.keys(storage ?? {})) {
    const scope = /^toolsess_(u[0-9a-z]+)_/.exec(key)?.[1]
    if (scope && !scopes.includes(scope)) removeKey(storage, key as StorageKey)
  }
}

/**
 * From now on the calculators' keys are this person's, or a guest's. What is left of a guest's forms goes with the guest.
 */
export function changeToolOwner(next: StorageIdentity) {
  const before = getStorageIdentity().kind
  setStorageIdentity(next)
  purgeUnscopedToolKeys()
  if (before !== 'unresolved' && before !== next.kind) purgeGuestToolKeys()
}
