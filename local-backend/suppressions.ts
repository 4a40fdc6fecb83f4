import { normalizeAddress } from './signIn/accounts'
import { hashToken } from './signIn/oneTimeTokens'
import type { Store } from './store'

export interface Suppression {
  at: string
  /** "operator": an operator asked for it. "bounced": an e-mail came back. */
  reason: 'operator' | 'bounced'
}

/** The kind of bounce, in the mailing service's words; null if there was none. */
export const bounceType = (suppression: Suppression | null) =>
  suppression?.reason === 'bounced' ? 'Permanent' : null

/**
 * Addresses to which no e-mails are sent any more. They are stored as fingerprints, since they must outlast the
 * account, when nothing else about its owner may be kept.
 */
export function manageSuppressions(store: Store) {
  const idOf = (email: string) => hashToken(normalizeAddress(email))
  const find = (email: string) => store.get<Suppression>('suppressions', idOf(email))
  return {
    find,
    has: (email: string) => find(email) !== null,
    add(email: string, suppression: Suppression) {
      if (!find(email)) store.put('suppressions', idOf(email), suppression)
    },
  }
}
