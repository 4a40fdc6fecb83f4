import type { MiddlewareHandler } from 'hono'
import type { Backend } from './app'
import { forgetOutdated } from './outdated'

interface KeptAnswer {
  id: string
  status: number
  body: string
  type: string
  at: number
}

const KEPT_MS = 24 * 3_600_000

/**
 * Answers that are kept. A request that failed on our side, or came too early, may be repeated. An answer that contains
 * a secret must not be stored.
 */
const isFinal = ({ status, headers }: Response) =>
  status < 500 && status !== 429 && headers.get('Cache-Control') !== 'no-store'

/** A write sent twice under one key is done once: the second call gets the first one's answer. */
export function answerOnce({ store, people, now }: Backend): MiddlewareHandler {
  const isKept = ({ at }: KeptAnswer) => now() - at < KEPT_MS
  forgetOutdated<KeptAnswer>(store, 'answers', (answer) => !isKept(answer))

  const running = new Map<string, Promise<void>>()
  return async (c, next) => {
    const key = c.req.header('Idempotency-Key')
    if (!key || c.req.method === 'GET') return next()
    const person = await people.identify(c).catch(() => undefined)
    // Left to the endpoint, which either refuses an invalid token or ignores it.
    if (person === undefined) return next()

    const id = JSON.stringify([c.req.method, new URL(c.req.url).pathname, person?.id ?? null, key])
    while (running.has(id)) await running.get(id)
    const kept = store.get<KeptAnswer>('answers', id)
    if (kept && isKept(kept)) {
      return new Response(kept.body || null, { status: kept.status, headers: { 'Content-Type': kept.type } })
    }
    let finish = () => {}
    running.set(
      id,
      new Promise<void>((resolve) => {
        finish = resolve
      }),
    )
    try {
      await next()
      if (isFinal(c.res)) {
        store.put('answers', id, {
          id,
          status: c.res.status,
          body: await c.res.clone().text(),
          type: c.res.headers.get('Content-Type') ?? 'application/json',
          at: now(),
        } satisfies KeptAnswer)
      }
    } finally {
      running.delete(id)
      finish()
    }
  }
}
