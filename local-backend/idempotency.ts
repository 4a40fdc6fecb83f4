import type { MiddlewareHandler } from 'hono'
import type { Store } from './store'

interface KeptAnswer {
  status: number
  body: string
  type: string
  at: number
}

const KEPT_MS = 24 * 3_600_000

/** A write sent twice under one key is done once: the second call gets the first one's answer. */
export function answerOnce(store: Store, now: () => number): MiddlewareHandler {
  const running = new Map<string, Promise<void>>()
  return async (c, next) => {
    const key = c.req.header('Idempotency-Key')
    if (!key || c.req.method === 'GET') return next()
    const id = [
      c.req.method,
      new URL(c.req.url).pathname,
      c.req.header('Authorization') ?? 'guest',
      key,
    ].join(' ')
    await running.get(id)
    const kept = store.get<KeptAnswer>('answers', id)
    if (kept && now() - kept.at < KEPT_MS) {
      return new Response(kept.body, { status: kept.status, headers: { 'Content-Type': kept.type } })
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
      // A call that failed on our side may be tried again.
      if (c.res.status < 500) {
        store.put('answers', id, {
          status: c.res.status,
          body: await c.res.clone().text(),
          type: c.res.headers.get('Content-Type') ?? 'application/json',
          at: now(),
        })
      }
    } finally {
      running.delete(id)
      finish()
    }
  }
}
