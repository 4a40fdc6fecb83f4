import type { CsvWaitlistRequestWire } from '../client/src/data/wire/waitlist'
import type { Language } from '../client/src/lib/language'
import type { SignIn } from './signIn/signIn'
import type { Store } from './store'

/** Somebody whose broker's files can't be imported yet. They count once for each broker. */
export interface Wish extends CsvWaitlistRequestWire {
  at: string
  /** The language of the page where they asked. */
  language?: Language
  /** When they were told that it works now. */
  notifiedAt?: string
}

const keyOf = (broker: string) => broker.trim().toLowerCase()

/** Names mean the same broker if they differ only in capitals or in spaces around them. */
export const isSameBroker = (one: string, other: string) => keyOf(one) === keyOf(other)

export const wishId = ({ broker_guess, email }: Wish) => JSON.stringify([keyOf(broker_guess), email])

/** The latest request counts. Anyone who was told after it isn't waiting any more. */
function join(one: Wish, other: Wish): Wish {
  const latest = one.at > other.at ? one : other
  const toldAt = [one, other].flatMap(({ notifiedAt }) => notifiedAt ?? []).filter((at) => at >= latest.at)
  return { ...latest, notifiedAt: toldAt.sort().at(-1) }
}

/** The people who wait for a broker. */
export function manageWaitlist({ store, signIn }: { store: Store; signIn: SignIn }) {
  const save = (wish: Wish) => store.put('csv-waitlist', wishId(wish), wish)
  const remove = (wish: Wish) => store.remove('csv-waitlist', wishId(wish))
  const listAll = () => store.list<Wish>('csv-waitlist')
  return {
    /** In the order in which they first asked, without people to whom nobody may write. */
    list: () => listAll().filter(({ email }) => signIn.outbox.mayWriteTo(email)),
    save,
    remove,
    /**
     * Renames a broker. If the new name exists already, the two lists become one. Returns false if nobody waits for the
     * old one.
     */
    rename(from: string, to: string): boolean {
      const all = listAll()
      const renamed = all.filter((wish) => isSameBroker(wish.broker_guess, from))
      const joined = new Map<string, Wish>()
      for (const wish of all) {
        if (!isSameBroker(wish.broker_guess, to) && !renamed.includes(wish)) continue
        const twin = joined.get(wish.email)
        joined.set(wish.email, { ...(twin ? join(twin, wish) : wish), broker_guess: to })
      }
      if (renamed.length === 0) return false
      store.atomically(() => {
        if (!isSameBroker(from, to)) renamed.forEach(remove)
        joined.forEach(save)
      })
      return true
    },
  }
}
