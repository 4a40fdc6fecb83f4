import type { Language } from '../client/src/lib/language'
import { normalizeAddress } from './signIn/accounts'
import type { Store } from './store'

/** How they came to it. */
interface Origin {
  locale?: Language
  /** The page or the step where they asked for it. */
  source?: string
}

interface Subscription extends Origin {
  email: string
  /** Null for people who left before this date was stored. */
  since: string | null
  leftAt?: string
}

const isCurrent = ({ since, leftAt }: Subscription) => since !== null && !leftAt

/** The subscribers. People who have left are remembered, since their links must still work. */
export function manageNewsletter(store: Store) {
  const find = (email: string) => store.get<Subscription>('newsletter', normalizeAddress(email))
  const save = (email: string, subscription: Omit<Subscription, 'email'>) => {
    const address = normalizeAddress(email)
    store.put('newsletter', address, { ...subscription, email: address } satisfies Subscription)
  }
  const findCurrent = (email: string) => {
    const known = find(email)
    return known && isCurrent(known) ? known : null
  }
  const leave = (email: string, nowMs: number) => {
    const known = findCurrent(email)
    // The link in an old issue must not store an address again that was deleted.
    if (known) save(email, { ...known, leftAt: new Date(nowMs).toISOString() })
  }
  return {
    list: () =>
      store.list<Subscription>('newsletter').map((one) => ({ ...one, isSubscribed: isCurrent(one) })),
    subscribedSince: (email: string) => findCurrent(email)?.since ?? null,
    isSubscribed: (email: string) => findCurrent(email) !== null,
    subscribe: (email: string, nowMs: number, origin: Origin = {}) =>
      save(email, { ...origin, since: new Date(nowMs).toISOString() }),
    leave,
    /** Moves a subscription to the person's new address. */
    move(from: string, to: string, nowMs: number) {
      const known = findCurrent(from)
      if (!known) return
      save(to, known)
      leave(from, nowMs)
    },
  }
}
