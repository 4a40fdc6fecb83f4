import type { MiddlewareHandler } from 'hono'
import { matchedRoutes } from 'hono/route'
import { Refusal } from '../refusal'
import { lastUse, type Session } from '../signIn/sessions'
import type { SignIn } from '../signIn/signIn'
import type { Store } from '../store'
import { countTickers } from './askedTickers'

export interface MeasuredRequest {
  /** When it was answered, in milliseconds. */
  at: number
  /** How long that took. */
  ms: number
  /** The pattern of the route, such as "GET /api/admin/users/:id". Its values aren't stored. */
  route: string
  status: number
  /** True if the backend failed unexpectedly. A refusal isn't a fault, whatever its status. */
  isFault: boolean
}

export type Measures = ReturnType<typeof measure>

/** More than enough for percentiles, and for a day of a backend that one household uses. */
const MAX_KEPT = 10_000
const BYTES_IN_MB = 1024 * 1024

/** Counts how the bot challenges ended, as reported by browsers. */
function countBotChallenges(now: () => number) {
  const counts = { success: 0, error: 0, expired: 0 }
  const last: Partial<Record<keyof typeof counts, string>> = {}
  return {
    count(event: keyof typeof counts) {
      counts[event]++
      last[event] = new Date(now()).toISOString()
    },
    read: () => ({ counts, last }),
  }
}

/** What the backend truly knows of itself. Its requests are counted from its start, and forgotten with it. */
export function measure(store: Store, signIn: SignIn, now: () => number) {
  const start = performance.now()
  const requests: MeasuredRequest[] = []
  let served = 0
  let follow = (_request: MeasuredRequest) => {}

  const watch: MiddlewareHandler = async (c, next) => {
    if (c.req.method === 'OPTIONS') return next()
    const begun = performance.now()
    await next()
    // Middleware is registered for all methods, so the first route with a method of its own is the one that answered.
    const route = matchedRoutes(c).find(({ method }) => method !== 'ALL')
    served++
    const request = {
      at: now(),
      ms: performance.now() - begun,
      route: route ? `${route.method} ${route.path}` : '(unknown path)',
      status: c.res.status,
      isFault: c.res.status >= 500 && !(c.error instanceof Refusal),
    }
    requests.push(request)
    if (requests.length > MAX_KEPT) requests.shift()
    try {
      follow(request)
    } catch (error) {
      // The answer has been sent already, so this error is only logged.
      console.error('[backend] A request was answered, but not followed:', error)
    }
  }

  const uptimeMs = () => performance.now() - start
  return {
    watch,
    botChallenges: countBotChallenges(now),
    tickers: countTickers(now),
    /** `listener` is called with each request after it was answered. */
    onRequest: (listener: typeof follow) => {
      follow = listener
    },
    /** The latest of them, the oldest first. */
    requests: (withinMs = Number.POSITIVE_INFINITY): readonly MeasuredRequest[] =>
      requests.filter(({ at }) => now() - at < withinMs),
    /** All requests since the start, also those that aren't in the list any more. */
    served: () => served,
    uptimeMs,
    startedAt: () => new Date(now() - uptimeMs()).toISOString(),
    /** In MB. */
    memory() {
      const { rss, heapUsed, heapTotal } = process.memoryUsage()
      const [memoryMB = 0, heapUsedMB = 0, heapTotalMB = 0] = [rss, heapUsed, heapTotal].map((bytes) =>
        Math.round(bytes / BYTES_IN_MB),
      )
      return { memoryMB, heapUsedMB, heapTotalMB }
    },
    /** Its size in MB with one decimal, and how many documents each collection holds. */
    database() {
      const { bytes, counts } = store.size()
      return { sizeMB: Math.round((bytes / BYTES_IN_MB) * 10) / 10, counts }
    },
    people: {
      /** People who have confirmed their address. */
      total: () => signIn.accounts.list().filter(({ confirmedAt }) => confirmedAt).length,
      signedUp: (withinMs: number) =>
        signIn.accounts
          .list()
          .filter(({ confirmedAt, createdAt }) => confirmedAt && now() - Date.parse(createdAt) < withinMs)
          .length,
      /** People whose devices have sent a request. Those who have signed out since aren't counted. */
      active: (withinMs: number) =>
        new Set(
          store
            .list<Session>('sessions')
            .filter((session) => now() - lastUse(session) < withinMs)
            .map(({ accountId }) => accountId),
        ).size,
    },
    /** How many e-mails have been sent since the day or the month began, in UTC as the mailing service counts them. */
    emails() {
      const today = new Date(now()).toISOString().slice(0, 10)
      const dates = signIn.outbox.dates()
      const countOf = (beginning: string) => dates.filter((date) => date.startsWith(beginning)).length
      return { today: countOf(today), month: countOf(today.slice(0, 7)), last: dates.at(-1) ?? null }
    },
  }
}
