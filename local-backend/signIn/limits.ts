import { forgetOutdated } from '../outdated'
import { Refusal } from '../refusal'
import type { Store } from '../store'

export interface Limit {
  times: number
  withinMs: number
}

const MINUTE_MS = 60_000

export const LIMITS = {
  /** Guesses at one account's password, or at its codes. */
  guesses: { times: 10, withinMs: 10 * MINUTE_MS },
  /** Messages of one kind to one address; for a change of address, those that one account asks for. */
  messages: { times: 5, withinMs: 10 * MINUTE_MS },
} satisfies Record<string, Limit>

interface Tries {
  id: string
  count: number
  until: number
}

export interface Limits {
  /** Counts one more try, and refuses it where there have been too many. */
  count(what: string, limit: Limit): void
  /** Called after the right answer: earlier tries don't count any more. */
  forget(what: string): void
}

/** Guesses at the password of the account with this address, or of none. */
export const passwordGuesses = (address: string) => `password ${address}`

/** Counts are kept by what was typed, so that an address without an account is limited like any other. */
export function manageLimits(store: Store, now: () => number): Limits {
  forgetOutdated<Tries>(store, 'tries', ({ until }) => until < now())
  return {
    count(what, { times, withinMs }) {
      const known = store.get<Tries>('tries', what)
      const tries = known && known.until > now() ? known : { id: what, count: 0, until: now() + withinMs }
      if (tries.count >= times) {
        const retryAfterMs = tries.until - now()
        const seconds = Math.ceil(retryAfterMs / 1000)
        throw new Refusal(429, 'RATE_LIMITED', `Too many requests: try again in ${seconds} seconds.`, {
          retryAfterMs,
        })
      }
      store.put('tries', what, { ...tries, count: tries.count + 1 })
    },
    forget: (what) => store.remove('tries', what),
  }
}
