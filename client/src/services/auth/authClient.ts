import type { GoTrueClient } from '@supabase/auth-js'
import { AUTH_SERVICE } from '../../data/buildSettings'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { emitSessionRevoked, isAccountDeleted } from '../backend/sessionRevoked'
import { missingFactor, readStoredSession } from './storedSession'
import { tokenClaims } from './tokenClaims'

/** A request waits at most this long for a slow sign-in service to renew the session. */
const RENEWAL_PATIENCE_MS = 3000

/** A token that expires sooner than this is renewed before it is used. */
const RENEWAL_MARGIN_MS = 90_000

let client: Promise<GoTrueClient | null> | undefined

/**
 * The service's client says that a session has ended, but not that its account was deleted. The listeners must learn it
 * before the client removes the session: then the figures would be kept for a return.
 */
const listeningFetch: typeof fetch = async (address, request) => {
  const stored = readStoredSession()
  const answer = await fetch(address, request)
  if (answer.ok) return answer
  const refusal: unknown = await answer
    .clone()
    .json()
    .catch(() => null)
  if (isAccountDeleted(refusal)) {
    // A renewal names no person, only the token that was stored with them.
    const { body, headers } = request ?? {}
    const isRenewal =
      typeof body === 'string' && stored?.refresh_token !== undefined && body.includes(stored.refresh_token)
    emitSessionRevoked(isRenewal ? stored.access_token : new Headers(headers).get('Authorization'), refusal)
  }
  return answer
}

async function createAuthClient() {
  const { url, publicKey } = AUTH_SERVICE
  if (!url) return null
  const library = await import('@supabase/auth-js')
  return new library.AuthClient({
    url,
    headers: { apikey: publicKey },
    storageKey: STORAGE_KEYS.authSession,
    flowType: 'pkce',
    fetch: listeningFetch,
  })
}

/**
 * The client of the sign-in service, loaded on first use, since most first visits never need it.
 * Null when no service is configured: then everyone is a guest.
 */
export function authClient(): Promise<GoTrueClient | null> {
  client ??= createAuthClient().catch((error) => {
    client = undefined
    throw error
  })
  return client
}

function isGoodFor(token: string, remainingMs: number) {
  const expiresAt = tokenClaims(token)?.exp
  return typeof expiresAt === 'number' && expiresAt * 1000 - Date.now() > remainingMs
}

/**
 * The current session's token, or null for a guest and for a sign-in that still needs its code. Never delays a request
 * for long, and never fails.
 */
export async function currentAccessToken(): Promise<string | null> {
  const session = readStoredSession()
  if (session && missingFactor(session)) return null
  const stored = session?.access_token
  if (stored && isGoodFor(stored, RENEWAL_MARGIN_MS)) return stored
  if (!stored && !client) return null

  let patience: ReturnType<typeof setTimeout> | undefined
  const renewed = authClient()
    .then((service) => service?.getSession())
    .then((answer) => {
      const current = answer?.data.session
      return current && !missingFactor(current) ? current.access_token : null
    })
  const tired = new Promise<string | null>((resolve) => {
    patience = setTimeout(() => resolve(stored && isGoodFor(stored, 0) ? stored : null), RENEWAL_PATIENCE_MS)
  })
  return Promise.race([renewed, tired])
    .catch(() => null)
    .finally(() => clearTimeout(patience))
}
