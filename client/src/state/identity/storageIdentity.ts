import { textHash } from '../../lib/textHash'

// To whom the calculators' stored keys belong. Several people can use one browser in turn, and a person can be a guest
// first. Until it is known who is here, no keys are read or written.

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
      // A listener that fails must not keep the others from being called.
      console.error('[identity] listener failed:', error)
    }
  }
}

/** Returns a function that stops listening. */
export function onStorageIdentityChange(listener: (identity: StorageIdentity) => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** A short name for an account that doesn't reveal its id. It is part of stored keys, so its form must never change. */
export const hashUserId = (userId: string) => `u${textHash(userId).toString(36)}`

export function currentStorageScope(): string {
  if (identity.kind === 'user') return hashUserId(identity.id)
  return identity.kind === 'guest' ? GUEST_SCOPE : 'unresolved'
}

export const isStorageScopeResolved = () => identity.kind !== 'unresolved'

/** Whether the person is still the one who opened a form. */
export const isStorageScope = (scope: string) => currentStorageScope() === scope
