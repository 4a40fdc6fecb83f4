import { normalizeAddress } from './signIn/accounts'
import { hashToken } from './signIn/oneTimeTokens'
import type { Store } from './store'

export interface Suppression {
  at: string
  /** An operator's wish, or nobody can be reached there. */
  reason: 'operator' | 'bounced'
}

/** How an address failed. */
export const bounceType = (suppression: Suppression | null) =>
  suppression?.reason === 'bounced' ? 'Permanent' : null

/**
 * Addresses that no e-mail goes to any more. Kept as fingerprints: they have to outlast the account, when nothing else
 * may be known of its owner.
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
