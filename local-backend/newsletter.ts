import { normalizeAddress } from './signIn/accounts'
import type { Store } from './store'

interface Subscription {
  email: string
  /** Null once they have left. */
  since: string | null
}

/** Who gets the newsletter. Those who have left are remembered, since their links still work. */
export function manageNewsletter(store: Store) {
  const find = (email: string) => store.get<Subscription>('newsletter', normalizeAddress(email))
  const save = (email: string, since: string | null) => {
    const address = normalizeAddress(email)
    store.put('newsletter', address, { email: address, since } satisfies Subscription)
  }
  const subscribedSince = (email: string) => find(email)?.since ?? null
  return {
    subscribedSince,
    isSubscribed: (email: string) => subscribedSince(email) !== null,
    subscribe: (email: string, nowMs: number) => save(email, new Date(nowMs).toISOString()),
    leave(email: string) {
      // The link of an old issue mustn't bring back an address that was forgotten.
      if (find(email)) save(email, null)
    },
    /** It follows a person to their new address. */
    move(from: string, to: string) {
      const since = subscribedSince(from)
      if (since === null) return
      save(to, since)
      save(from, null)
    },
  }
}
