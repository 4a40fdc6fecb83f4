import { createHash, randomBytes } from 'node:crypto'
import type { Language } from '../../client/src/lib/language'
import { forgetOutdated } from '../outdated'
import type { Store } from '../store'

const DAY_MS = 24 * 3_600_000

/** Valid as long as the account has, or has asked for, the address to which the link was sent. */
interface AddressLink {
  accountId: string
  email: string
}

interface Passage {
  redirectTo: string
  codeChallenge: string
}

/** What is stored with a token, for each purpose. */
interface Purposes {
  signup: AddressLink
  magiclink: AddressLink
  recovery: AddressLink
  email_change: AddressLink
  /** Asked for by somebody who is already signed in. */
  'verify-email': AddressLink
  'newsletter-confirm': { email: string; locale: Language; source?: string }
  /** A question for a code of an authenticator app. */
  challenge: { accountId: string; factorId: string }
  /** Somebody who is signing in through another service. */
  passage: Passage
  /** They have entered an address there, and a code was sent to it. */
  proof: Passage & { email: string; name: string; codeHash: string }
  /** The way back: exchanged for a session. */
  code: { accountId: string; codeChallenge: string }
}

export type Purpose = keyof Purposes

const LIFE_MS: Record<Purpose, number> = {
  signup: DAY_MS,
  magiclink: DAY_MS / 24,
  recovery: DAY_MS / 24,
  email_change: DAY_MS,
  'verify-email': 3 * DAY_MS,
  'newsletter-confirm': 3 * DAY_MS,
  challenge: 5 * 60_000,
  passage: 30 * 60_000,
  proof: 10 * 60_000,
  code: 5 * 60_000,
}

/** Each of these starts a session, or changes the address. */
const WAYS_IN: readonly Purpose[] = ['signup', 'magiclink', 'recovery', 'email_change', 'code']

/** For this long, an expired token can be told from an unknown one. */
const REMEMBERED_MS = 30 * DAY_MS

export interface Kept<P extends Purpose = Purpose> {
  id: string
  purpose: P
  until: number
  content: Purposes[P]
}

export type Found<P extends Purpose> = Purposes[P] | 'expired' | 'unknown'

export interface OneTimeTokens {
  issue<P extends Purpose>(purpose: P, content: Purposes[P]): string
  find<P extends Purpose>(purpose: P, token: string): Found<P>
  /** Finds the token and removes it. */
  take<P extends Purpose>(purpose: P, token: string): Found<P>
  /** Ends all links that could still open this account. */
  endWaysInto(accountId: string): void
}

export const hashToken = (token: string) => createHash('sha256').update(token).digest('base64url')

export function manageOneTimeTokens(store: Store, now: () => number): OneTimeTokens {
  forgetOutdated<Kept<Purpose>>(store, 'one-time-tokens', ({ until }) => until < now() - REMEMBERED_MS)

  const find = <P extends Purpose>(purpose: P, token: string): Found<P> => {
    const kept = store.get<Kept<P>>('one-time-tokens', hashToken(token))
    if (kept?.purpose !== purpose) return 'unknown'
    return kept.until > now() ? kept.content : 'expired'
  }
  return {
    issue(purpose, content) {
      const token = randomBytes(32).toString('base64url')
      const id = hashToken(token)
      store.put('one-time-tokens', id, { id, purpose, until: now() + LIFE_MS[purpose], content })
      return token
    },
    find,
    take(purpose, token) {
      const found = find(purpose, token)
      if (typeof found !== 'string') store.remove('one-time-tokens', hashToken(token))
      return found
    },
    endWaysInto(accountId) {
      for (const { id, purpose, content } of store.list<Kept>('one-time-tokens')) {
        const isWayIn = WAYS_IN.includes(purpose) && 'accountId' in content && content.accountId === accountId
        if (isWayIn) store.remove('one-time-tokens', id)
      }
    },
  }
}
