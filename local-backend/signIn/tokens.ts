import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto'
import { sign, verify } from 'hono/jwt'
import type { Store } from '../store'

/** How somebody proved who they are, and when, in seconds since 1970. */
export interface Proof {
  method: 'password' | 'otp' | 'oauth' | 'totp'
  timestamp: number
}

export interface TokenClaims {
  /** The account's id. */
  sub: string
  session_id: string
  email: string
  /** "aal2" once a second factor was given. */
  aal: 'aal1' | 'aal2'
  amr: Proof[]
}

export const ACCESS_TOKEN_SECONDS = 3600

export interface Tokens {
  /** It expires by the machine's real clock, as browsers read it. A test may set another clock for the markets. */
  issueAccess(claims: TokenClaims): Promise<string>
  readAccess(token: string): Promise<TokenClaims | null>
  /** Signs a text, so that only this backend can have written it. Anybody can read it, and nothing is stored. */
  seal(purpose: Seal, text: string): string
  unseal(purpose: Seal, sealed: string): string | null
}

/** A text that was sealed for one purpose isn't valid for another. */
type Seal = 'refresh' | 'newsletter' | 'contact'

/** Made at the first start, and kept with the data. */
function tokenSecret(store: Store): string {
  const known = store.get<{ secret: string }>('settings', 'tokens')
  if (known) return known.secret
  const secret = randomBytes(32).toString('hex')
  store.put('settings', 'tokens', { secret })
  return secret
}

export function manageTokens(store: Store): Tokens {
  const secret = tokenSecret(store)
  const seal = (purpose: Seal, text: string) => {
    const mark = createHmac('sha256', secret).update(`${purpose} ${text}`).digest('base64url')
    return `${Buffer.from(text).toString('base64url')}.${mark}`
  }
  return {
    issueAccess(claims) {
      const iat = Math.floor(Date.now() / 1000)
      const whole = { ...claims, role: 'authenticated', aud: 'authenticated', iat }
      return sign({ ...whole, exp: iat + ACCESS_TOKEN_SECONDS }, secret, 'HS256')
    },
    async readAccess(token) {
      try {
        return (await verify(token, secret, 'HS256')) as unknown as TokenClaims
      } catch {
        return null
      }
    },
    seal,
    unseal(purpose, sealed) {
      const text = Buffer.from(sealed.split('.')[0] ?? '', 'base64url').toString()
      const [given, right] = [Buffer.from(sealed), Buffer.from(seal(purpose, text))]
      return given.length === right.length && timingSafeEqual(given, right) ? text : null
    },
  }
}
