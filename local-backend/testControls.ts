import { type Context, Hono, type MiddlewareHandler } from 'hono'
import type { Backend } from './app'
import { checkFields, readRecord } from './body'
import { invalid, notFound, Refusal } from './refusal'
import { tokenFor } from './testPeople'

/** An answer that a chosen endpoint gives instead of its own. */
export interface PlannedAnswer {
  /** Without it, any method. */
  method?: string
  /** The path under /api, as it is in the request: "/quote/XEQT.TO". A "*" at its end matches the rest. */
  path: string
  status?: number
  headers?: Record<string, string>
  /** Sent as JSON. */
  json?: unknown
  html?: string
  /** The connection breaks without an answer. */
  silent?: boolean
  delayMs?: number
  /** For how many calls it is used; without it, for every one. */
  times?: number
}

export interface SeenRequest {
  method: string
  /** The path with its query, as it was sent. */
  path: string
  headers: Record<string, string>
  body: string
}

const OWN_NAMES = ['127.0.0.1', 'localhost']

/** Any page in a browser on this machine could send requests here, under a name of its own too. */
const refuseForeignPages: MiddlewareHandler = async (c, next) => {
  const { origin, hostname } = new URL(c.req.url)
  const sender = c.req.header('Origin')
  if (!OWN_NAMES.includes(hostname) || (sender !== undefined && sender !== origin)) {
    throw new Refusal(403, 'FORBIDDEN', 'The test controls are for tests on this machine.')
  }
  return next()
}

const NOTICE_FIELDS = ['type', 'title_en', 'title_fr', 'body_en', 'body_fr']

async function readNotice(c: Context) {
  const fields = Object.fromEntries(NOTICE_FIELDS.map((field) => [`${field}?`, ['text'] as const]))
  return checkFields(await readRecord(c), fields)
}

/** Lets tests steer the backend. It is mounted only where the setting allows it. */
export function testControls(backend: Backend & { setClock(nowMs: number | null): void }) {
  let planned: PlannedAnswer[] = []
  let seen: SeenRequest[] = []

  const watch: MiddlewareHandler = async (c, next) => {
    const url = new URL(c.req.url)
    const path = url.pathname.replace(/^\/api/, '')
    seen.push({
      method: c.req.method,
      path: path + url.search,
      headers: c.req.header(),
      body: await c.req.raw.clone().text(),
    })
    const answer = planned.find(
      (plan) =>
        (!plan.method || plan.method === c.req.method) &&
        (plan.path.endsWith('*') ? path.startsWith(plan.path.slice(0, -1)) : path === plan.path),
    )
    if (!answer) return next()
    if (answer.times !== undefined && --answer.times <= 0) planned = planned.filter((plan) => plan !== answer)
    if (answer.delayMs) await new Promise((resolve) => setTimeout(resolve, answer.delayMs))
    if (answer.silent) {
      const { outgoing } = c.env as { outgoing?: { destroy(): void } }
      outgoing?.destroy()
      return new Response(null, { status: 500 })
    }
    if (answer.status === undefined && answer.json === undefined && answer.html === undefined) return next()
    const [type, body] =
      answer.html === undefined
        ? ['application/json', JSON.stringify(answer.json ?? {})]
        : ['text/html', answer.html]
    return new Response(body, {
      status: answer.status ?? 200,
      headers: { 'Content-Type': type, ...answer.headers },
    })
  }

  const routes = new Hono()
  routes.use(refuseForeignPages)
  routes.post('/answers', async (c) => {
    const answer = await readRecord(c)
    planned.unshift({ ...answer, ...checkFields(answer, { path: ['text'] }) })
    return c.json({})
  })
  routes.delete('/answers', (c) => {
    planned = []
    return c.json({})
  })
  routes.get('/requests', (c) => c.json(seen))
  routes.delete('/requests', (c) => {
    seen = []
    return c.json({})
  })
  routes.post('/clock', async (c) => {
    const { now } = await readRecord(c)
    const nowMs = typeof now === 'string' ? Date.parse(now) : null
    if (Number.isNaN(nowMs)) throw invalid('now is no time.')
    backend.setClock(nowMs)
    return c.json({})
  })
  routes.post('/token', async (c) => {
    const { sub, session_id } = (await readRecord(c)) as { sub: string; session_id?: string }
    return c.json({ token: await tokenFor(backend.signIn, sub, session_id) })
  })
  routes.post('/operators', async (c) => {
    const { email } = checkFields(await readRecord(c), { email: ['text'] })
    const account = backend.signIn.accounts.findByAddress(email)
    if (!account) throw notFound('such account')
    backend.signIn.accounts.change(account.id, { isOperator: true })
    return c.json({})
  })
  routes.post('/revoke', async (c) => {
    const { session_id } = checkFields(await readRecord(c), { session_id: ['text'] })
    backend.signIn.sessions.end(session_id)
    return c.json({})
  })
  /** All e-mails so far, in full. */
  routes.get('/outbox', (c) => c.json(backend.signIn.outbox.read()))
  // Publishes a notice as operators do: everybody gets it.
  routes.post('/notices', async (c) => c.json(backend.notices.publish(await readNotice(c))))
  routes.patch('/notices/:id', async (c) => {
    const notice = backend.notices.correct(c.req.param('id'), await readNotice(c))
    if (!notice) throw notFound('such notice')
    return c.json(notice)
  })
  routes.post('/reset', (c) => {
    backend.store.clear()
    planned = []
    seen = []
    backend.setClock(null)
    return c.json({})
  })
  return { watch, routes }
}
