import { createStore, useStore } from '../../lib/store'
import type { AuthSession } from '../../services/auth/storedSession'
import { sessionIdFromToken } from '../../services/auth/tokenClaims'
import { changeToolOwner } from '../identity/toolStorageKeys'

/** Who is here. What else happens when that changes, and in which order, stands in `steps/order.ts`. */
export type Session = { kind: 'loading' } | { kind: 'guest' } | { kind: 'person'; session: AuthSession }

export const currentSession = createStore<Session>({ kind: 'loading' })

/** Nobody is signed in. */
export function showGuest() {
  changeToolOwner({ kind: 'guest' })
  if (currentSession.get().kind !== 'guest') currentSession.set({ kind: 'guest' })
}

export function personHere(): AuthSession | null {
  const current = currentSession.get()
  return current.kind === 'person' ? current.session : null
}

/** The backend's name for the current session, as its answers carry it. */
export const currentSessionId = () => sessionIdFromToken(personHere()?.access_token) ?? undefined

/** Whether an answer of the backend belongs to whoever is here by now. */
export const isOfPersonHere = ({ sessionId }: { sessionId?: string }) =>
  personHere() !== null && sessionId === currentSessionId()

const departures = createStore(0)

export const announceDeparture = () => departures.set((count) => count + 1)

/** A key for all screens: what a person had open or typed there leaves with them. */
export const useDepartures = () => useStore(departures)
