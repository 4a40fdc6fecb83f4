import { randomBytes } from 'node:crypto'
import type { Context } from 'hono'
import { sign, verify } from 'hono/jwt'
import { Refusal } from './refusal'
import type { Store } from './store'

/** Who a token speaks for. */
export interface Person {
  id: string
  sessionId: string
}

export interface TokenClaims {
  sub: string
  session_id: string
  amr?: unknown[]
  /** Seconds since 1970. */
  exp?: number
}

export interface People {
  /** The caller, or null for a guest; a token that isn't ours is refused. */
  identify(c: Context): Promise<Person | null>
  /** The caller, who must be signed in. */
  require(c: Context): Promise<Person>
  issueToken(claims: TokenClaims): Promise<string>
  revokeSession(sessionId: string): void
}

/** Made at the first start, and kept with the data. */
function tokenSecret(store: Store): string {
  const known = store.get<{ secret: string }>('settings', 'tokens')
  if (known) return known.secret
  const secret = randomBytes(32).toString('hex')
  store.put('settings', 'tokens', { secret })
  return secret
}

export function managePeople(store: Store): People {
  const secret = tokenSecret(store)

  const identify = async (c: Context): Promise<Person | null> => {
    const header = c.req.header('Authorization')
    if (!header) return null
    let claims: Partial<TokenClaims>
    try {
      claims = (await verify(header.replace(/^Bearer /, ''), secret, 'HS256')) as Partial<TokenClaims>
    } catch {
      throw new Refusal(401, 'AUTH_REQUIRED', 'The token is not valid.')
    }
    if (typeof claims.sub !== 'string' || typeof claims.session_id !== 'string') {
      throw new Refusal(401, 'AUTH_REQUIRED', 'The token names no person and session.')
    }
    if (store.get('revoked-sessions', claims.session_id)) {
      throw new Refusal(401, 'SESSION_REVOKED', 'This session was ended from another device.')
    }
    return { id: claims.sub, sessionId: claims.session_id }
  }

  return {
    identify,
    async require(c) {
      const person = await identify(c)
      if (!person) throw new Refusal(401, 'AUTH_REQUIRED', 'Sign in first.')
      return person
    },
    issueToken: (claims) => sign({ amr: [], ...claims }, secret, 'HS256'),
    revokeSession: (sessionId) => store.put('revoked-sessions', sessionId, {}),
  }
}
