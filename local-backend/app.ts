/*
 * Builds the backend as a Hono app around one store. `createBackend` first makes the shared
 * services, then registers the middleware, the routes and finally a refusal for unknown endpoints.
 * Hono runs what matches a path in the order of registration, so the order of these calls is part
 * of the behaviour. Routes refuse a request by throwing a `Refusal`, which the error handler turns
 * into the answer. Whoever creates a backend has to call `close` when done with it.
 */
import { join } from 'node:path'
import { Hono } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { cors } from 'hono/cors'
import { adminRoutes } from './admin/adminRoutes'
import { MAX_BUNDLE_BYTES } from './admin/dataSources/bundle'
import { type Challenge, challengeRoutes, manageChallenge } from './challenge'
import { measure, type Measures } from './admin/measures'
import { answerOnce } from './idempotency'
import { manageNotices, type Notices } from './notices'
import { openOutbox } from './outbox'
import { managePeople, type People } from './people'
import { managePersonalData, type PersonalData } from './personalData'
import { manageProfiles, type Profiles } from './profiles'
import { answerRefusal, invalid, notFound, Refusal } from './refusal'
import { accountRoutes } from './routes/account'
import { assistantRoutes } from './routes/assistant'
import { featureRoutes, refuseSwitchedOff } from './routes/features'
import { marketRoutes } from './routes/market'
import { newsletterRoutes } from './routes/newsletter'
import { notificationRoutes } from './routes/notifications'
import { ownDataRoutes } from './routes/ownData'
import { peopleRoutes } from './routes/people'
import { portfolioRoutes } from './routes/portfolios'
import { profileRoutes } from './routes/profile'
import { scoreRoutes } from './routes/score'
import { syncRoutes } from './routes/sync'
import { feedbackRoutes } from './routes/feedback'
import { MAX_SHARED_FILE_BYTES, waitlistRoutes } from './routes/waitlist'
import { managePasswords } from './signIn/passwords'
import { signInRoutes } from './signIn/routes'
import { manageSignIn, type SignIn } from './signIn/signIn'
import { openStore, type Store } from './store'
import { manageSuppressions } from './suppressions'
import { testControls } from './testControls'

/** What the routes share. */
export interface Backend {
  store: Store
  people: People
  profiles: Profiles
  notices: Notices
  signIn: SignIn
  personalData: PersonalData
  challenge: Challenge
  measures: Measures
  /** Milliseconds; tests can set it. */
  now: () => number
  /**
   * Whether people who are not signed in get prices.
   */
  guestQuotes: boolean
  /** Tests, and everybody else on this machine, can steer it. */
  isSteerable: boolean
}

export interface BackendSettings {
  dataFolder: string
  guestQuotes?: boolean
  /** A power of two. Tests use a small one, since the usual one takes too long. */
  passwordCost?: number
  /** Prints the links and codes of e-mails. */
  log?: (line: string) => void
  testControls?: boolean
}

const MAX_BODY_BYTES = 2 * 1024 * 1024

const SIGN_IN_PATH = '/auth/v1'
/**
 * Browsers on other origins may send these headers to the sign-in paths. A client that needs
 * another one has to have it added here, or its preflight fails.
 */
const SIGN_IN_HEADERS = ['Authorization', 'Content-Type', 'X-Client-Info', 'X-Supabase-Api-Version', 'apikey']

/** The whole backend without a port. */
export function createBackend({
  dataFolder,
  guestQuotes = true,
  passwordCost,
  log = console.log,
  testControls: steerable = false,
}: BackendSettings) {
  const store = openStore(dataFolder)
  // Null means the real time. `now` looks at this variable at each call, so a clock that is set
  // later also applies to the services that were given `now` before.
  let clock: number | null = null
  const now = () => clock ?? Date.now()
  const suppressions = manageSuppressions(store)
  const outbox = openOutbox({
    folder: join(dataFolder, 'outbox'),
    now,
    log,
    isSuppressed: suppressions.has,
    // An address that bounced is suppressed, and the outbox asks the same list through
    // `isSuppressed`.
    onBounce: (address) =>
      suppressions.add(address, { at: new Date(now()).toISOString(), reason: 'bounced' }),
  })
  const signIn = manageSignIn(store, now, outbox, managePasswords(passwordCost))
  const people = managePeople(signIn)
  const backend: Backend = {
    store,
    people,
    profiles: manageProfiles(store),
    notices: manageNotices(store, now, signIn.accounts),
    signIn,
    personalData: managePersonalData(store, signIn),
    challenge: manageChallenge(),
    measures: measure(store, signIn, now),
    now,
    guestQuotes,
    isSteerable: steerable,
  }

  const app = new Hono()
  // Browsers must not guess the type of any answer: a page, an endpoint or a refusal.
  app.use(async (c, next) => {
    // Set after the rest has run, so the header also gets onto answers that the error handler
    // made.
    await next()
    c.header('X-Content-Type-Options', 'nosniff')
  })
  app.onError((error, c) => {
    // A refusal is an expected answer and isn't logged. Anything else is logged in full here,
    // while the client only learns that the backend failed.
    if (error instanceof Refusal) return answerRefusal(c, error)
    console.error(`[backend] ${c.req.method} ${c.req.path}:`, error)
    return answerRefusal(c, new Refusal(500, 'UNKNOWN', 'The backend failed.'))
  })
  app.use('/api/*', backend.measures.watch)
  app.use(`${SIGN_IN_PATH}/*`, backend.measures.watch)
  const limitBodyTo = (maxSize: number) =>
    bodyLimit({
      maxSize,
      // Throwing sends this through the error handler, so the client gets the same kind of refusal
      // as for other bad input instead of Hono's own 413 answer.
      onError: () => {
        throw invalid('The body is too large.')
      },
    })
  const limitBody = limitBodyTo(MAX_BODY_BYTES)
  const limitSharedFile = limitBodyTo(MAX_SHARED_FILE_BYTES)
  const limitBundle = limitBodyTo(MAX_BUNDLE_BYTES)
  // The larger limits apply only to the paths that take files. The waitlist path must match
  // exactly, so anything below it gets the general limit.
  const limitFor = (path: string) => {
    if (path.endsWith('/upload-bundle')) return limitBundle
    return path === '/api/csv-waitlist' ? limitSharedFile : limitBody
  }
  const shared = { origin: '*', exposeHeaders: ['Retry-After'], maxAge: 600 }
  const apiHeaders = ['Authorization', 'Content-Type', 'X-Talvo-Lang', 'Idempotency-Key']
  // CORS comes before the body limit. Otherwise a refusal of a large body would lack the CORS
  // headers, and a page on another origin couldn't read it.
  app.use('/api/*', cors({ ...shared, allowHeaders: apiHeaders }), (c, next) => limitFor(c.req.path)(c, next))
  app.use(`${SIGN_IN_PATH}/*`, cors({ ...shared, allowHeaders: SIGN_IN_HEADERS }), limitBody)
  if (steerable) {
    const controls = testControls({
      ...backend,
      // Changes the variable that `now` reads, so the whole backend moves to the new time and not
      // just the test controls.
      setClock: (nowMs) => {
        clock = nowMs
      },
    })
    // Registered before `answerOnce`, so the controls also see a repeated request that is answered
    // with what was kept.
    app.use('/api/*', controls.watch)
    app.route('/__test', controls.routes)
  }
  // Switched-off features are checked first, so that a kept answer can't get round the switch.
  app.use('/api/*', refuseSwitchedOff(backend), answerOnce(backend))
  for (const routes of [
    marketRoutes(backend),
    syncRoutes(backend),
    portfolioRoutes(backend),
    profileRoutes(backend),
    accountRoutes(backend),
    ownDataRoutes(backend),
    newsletterRoutes(backend),
    peopleRoutes(backend),
    notificationRoutes(backend),
    waitlistRoutes(backend),
    feedbackRoutes(backend),
    assistantRoutes(backend),
    featureRoutes(backend),
    scoreRoutes(),
    challengeRoutes(backend),
  ]) {
    app.route('/api', routes)
  }
  app.route('/api', adminRoutes(backend))
  app.route(SIGN_IN_PATH, signInRoutes(backend))
  // Must stay after all routes, since it matches every path below these two. Paths elsewhere, such
  // as `/__test` without test controls, get Hono's own 404.
  for (const path of ['/api/*', `${SIGN_IN_PATH}/*`]) {
    app.all(path, () => {
      throw notFound('such endpoint')
    })
  }
  return { app, backend, close: () => store.close() }
}
