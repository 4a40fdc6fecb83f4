import { textHash } from '../../lib/textHash'

// Whose data the calculators' keys belong to. Several people can use one browser in turn, and a person can be a
// guest first: until the account is known, nobody's keys are read or written.

export type StorageIdentity = { kind: 'unresolved' } | { kind: 'guest' } | { kind: 'user'; id: string }

export const GUEST_SCOPE = 'guest'

let identity: StorageIdentity = { kind: 'unresolved' }
const listeners = new Set<(identity: StorageIdentity) => void>()

export const getStorageIdentity = () => identity

const isSame = (a: StorageIdentity, b: StorageIdentity) =>
  a.kind === b.kind && (a.kind !== 'user' || b.kind !== 'user' || a.id === b.id)

export function setStorageIdentity(next: StorageIdentity) {
  if (isSame(identity, next)) return
  identity = next
  for (const listener of Array.from(listeners)) {
    try {
      listener(next)
    } catch (error) {
      // One that fails must not keep the others from hearing of the new person.
      console.error('[identity] listener failed:', error)
    }
  }
}

/** Returns the function that unsubscribes. */
export function onStorageIdentityChange(listener: (identity: StorageIdentity) => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** A short name for an account that doesn't tell its id. Stored keys hold it: it must never change its form. */
export const hashUserId = (userId: string) => `u${textHash(userId).toString(36)}`

export function currentStorageScope(): string {
  if (identity.kind === 'user') return hashUserId(identity.id)
  return identity.kind === 'guest' ? GUEST_SCOPE : 'unresolved'
}

export const isStorageScopeResolved = () => identity.kind !== 'unresolved'

/** Whether it is still the same person as when a form was opened. */
export const isStorageScope = (scope: string) => currentStorageScope() === scope
