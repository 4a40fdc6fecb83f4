import type { CsvWaitlistRequestWire } from '../client/src/data/wire/waitlist'
import type { Language } from '../client/src/lib/language'
import type { SignIn } from './signIn/signIn'
import type { Store } from './store'

/** Somebody whose broker's files can't be imported yet. They count once for each broker. */
export interface Wish extends CsvWaitlistRequestWire {
  at: string
  /** Of the page where they asked. */
  language?: Language
  /** When they were told that it works. */
  notifiedAt?: string
}

const keyOf = (broker: string) => broker.trim().toLowerCase()

/** Names that differ in nothing but case and outer blanks mean the same broker. */
export const isSameBroker = (one: string, other: string) => keyOf(one) === keyOf(other)

export const wishId = ({ broker_guess, email }: Wish) => JSON.stringify([keyOf(broker_guess), email])

/** The latest counts. Whoever has been told since then doesn't wait any more. */
function join(one: Wish, other: Wish): Wish {
  const latest = one.at > other.at ? one : other
  const toldAt = [one, other].flatMap(({ notifiedAt }) => notifiedAt ?? []).filter((at) => at >= latest.at)
  return { ...latest, notifiedAt: toldAt.sort().at(-1) }
}

/** Who waits for a broker. */
export function manageWaitlist({ store, signIn }: { store: Store; signIn: SignIn }) {
  const save = (wish: Wish) => store.put('csv-waitlist', wishId(wish), wish)
  const remove = (wish: Wish) => store.remove('csv-waitlist', wishId(wish))
  const listAll = () => store.list<Wish>('csv-waitlist')
  return {
    /** In the order in which they first asked, without those whom nobody may write to. */
    list: () => listAll().filter(({ email }) => signIn.outbox.mayWriteTo(email)),
    save,
    remove,
    /** Where there is a broker of the new name already, the two become one. False where nobody waits for the old one. */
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
