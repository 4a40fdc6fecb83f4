import { Hono } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { cors } from 'hono/cors'
import { answerOnce } from './idempotency'
import { managePeople, type People } from './people'
import { answerRefusal, invalid, notFound, Refusal } from './refusal'
import { featureRoutes } from './routes/features'
import { marketRoutes } from './routes/market'
import { peopleRoutes } from './routes/people'
import { syncRoutes } from './routes/sync'
import { openStore, type Store } from './store'
import { testControls } from './testControls'

/** What the routes share. */
export interface Backend {
  store: Store
  people: People
  /** Milliseconds; tests can set it. */
  now: () => number
  guestQuotes: boolean
}

export interface BackendSettings {
  dataFolder: string
  guestQuotes?: boolean
  testControls?: boolean
}

const MAX_BODY_BYTES = 2 * 1024 * 1024

/** The whole backend without a port. */
export function createBackend({
  dataFolder,
  guestQuotes = true,
  testControls: steerable = false,
}: BackendSettings) {
  const store = openStore(dataFolder)
  let clock: number | null = null
  const now = () => clock ?? Date.now()
  const backend: Backend = { store, people: managePeople(store), now, guestQuotes }

  const app = new Hono()
  app.onError((error, c) => {
    if (error instanceof Refusal) return answerRefusal(c, error)
    console.error(`[backend] ${c.req.method} ${c.req.path}:`, error)
    return answerRefusal(c, new Refusal(500, 'UNKNOWN', 'The backend failed.'))
  })
  app.use(
    '/api/*',
    cors({
      origin: '*',
      allowHeaders: ['Authorization', 'Content-Type', 'X-Talvo-Lang', 'Idempotency-Key'],
      exposeHeaders: ['Retry-After'],
      maxAge: 600,
    }),
    bodyLimit({
      maxSize: MAX_BODY_BYTES,
      onError: () => {
        throw invalid('The body is too large.')
      },
    }),
  )
  if (steerable) {
    const controls = testControls({
      ...backend,
      setClock: (nowMs) => {
        clock = nowMs
      },
    })
    app.use('/api/*', controls.watch)
    app.route('/__test', controls.routes)
  }
  app.use('/api/*', answerOnce(backend))
  for (const routes of [marketRoutes(backend), syncRoutes(backend), peopleRoutes(backend), featureRoutes()]) {
    app.route('/api', routes)
  }
  app.all('/api/*', () => {
    throw notFound('such endpoint')
  })
  return { app, backend, close: () => store.close() }
}
