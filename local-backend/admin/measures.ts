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
  /** "GET /api/admin/users/:id"; what varies isn't kept. */
  route: string
  status: number
  /** The backend broke down over it. What it refuses on purpose isn't that, whatever the status. */
  isFault: boolean
}

export type Measures = ReturnType<typeof measure>

/** More than enough for percentiles, and for a day of a backend that one household uses. */
const MAX_KEPT = 10_000
const BYTES_IN_MB = 1024 * 1024

/** How the bot challenges ended, as the browsers tell. */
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
    // What only passes a request on is there for every method.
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
      // Whoever asked has their answer, and needn't hear of it.
      console.error('[backend] A request was answered, but not followed:', error)
    }
  }

  const uptimeMs = () => performance.now() - start
  return {
    watch,
    botChallenges: countBotChallenges(now),
    tickers: countTickers(now),
    /** Hears of each request once it is answered. */
    onRequest: (listener: typeof follow) => {
      follow = listener
    },
    /** The latest of them, the oldest first. */
    requests: (withinMs = Number.POSITIVE_INFINITY): readonly MeasuredRequest[] =>
      requests.filter(({ at }) => now() - at < withinMs),
    /** Since the start, also those that are no longer kept. */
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
      /** Who has confirmed their address. */
      total: () => signIn.accounts.list().filter(({ confirmedAt }) => confirmedAt).length,
      signedUp: (withinMs: number) =>
        signIn.accounts
          .list()
          .filter(({ confirmedAt, createdAt }) => confirmedAt && now() - Date.parse(createdAt) < withinMs)
          .length,
      /** Whose devices have asked for something. Who signed out since isn't known any more. */
      active: (withinMs: number) =>
        new Set(
          store
            .list<Session>('sessions')
            .filter((session) => now() - lastUse(session) < withinMs)
            .map(({ accountId }) => accountId),
        ).size,
    },
    /** How many e-mails have gone out since the day or the month began, in London as the sender counts them. */
    emails() {
      const today = new Date(now()).toISOString().slice(0, 10)
      const dates = signIn.outbox.dates()
      const countOf = (beginning: string) => dates.filter((date) => date.startsWith(beginning)).length
      return { today: countOf(today), month: countOf(today.slice(0, 7)), last: dates.at(-1) ?? null }
    },
  }
}
