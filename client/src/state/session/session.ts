import { createStore, useStore } from '../../lib/store'
import type { AuthSession } from '../../services/auth/storedSession'
import { sessionIdFromToken } from '../../services/auth/tokenClaims'
import { changeToolOwner } from '../identity/toolStorageKeys'

/** Who is signed in. `steps/order.ts` lists what else happens when that changes, and in which order. */
export type Session = { kind: 'loading' } | { kind: 'guest' } | { kind: 'person'; session: AuthSession }

export const currentSession = createStore<Session>({ kind: 'loading' })

/** Sets the session to that of a guest. */
export function showGuest() {
  changeToolOwner({ kind: 'guest' })
  if (currentSession.get().kind !== 'guest') currentSession.set({ kind: 'guest' })
}

export function personHere(): AuthSession | null {
  const current = currentSession.get()
  return current.kind === 'person' ? current.session : null
}

/** The backend's id for the current session, which its answers also have. */
export const currentSessionId = () => sessionIdFromToken(personHere()?.access_token) ?? undefined

/** Whether an answer of the backend belongs to the person who is signed in now. */
export const isOfPersonHere = ({ sessionId }: { sessionId?: string }) =>
  personHere() !== null && sessionId === currentSessionId()

const departures = createStore(0)

export const announceDeparture = () => departures.set((count) => count + 1)

/** For work that takes a while: returns a function that says whether a person has signed out since. */
export function watchForDeparture() {
  const before = departures.get()
  return () => departures.get() !== before
}

/**
 * A `key` for all screens. It changes at a sign-out, so that everything a person had open or typed there disappears.
 */
export const useDepartures = () => useStore(departures)
