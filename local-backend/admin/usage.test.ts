import { expect, test } from 'vitest'
import { BUSY_FEE_TICKER } from '../market/securities'
import { manageNewsletter } from '../newsletter'
import { testBackend } from '../testBackend'
import { countTickers } from './askedTickers'
import { latencyOf } from './performance'

const HOUR_MS = 3_600_000

test('percentiles are times that somebody waited', () => {
  const waits = (...times: number[]) => latencyOf(times.map((ms) => ({ ms })))
  const hundred = Array.from({ length: 100 }, (_, index) => 100 - index)
  expect(waits(...hundred)).toEqual({ count: 100, p50: 50, p95: 95, p99: 99, avg: 51 })
  expect(waits(0.2)).toEqual({ count: 1, p50: 1, p95: 1, p99: 1, avg: 1 })
  expect(waits()).toEqual({ count: 0, p50: 0, p95: 0, p99: 0, avg: 0 })
})

test('operators see what the backend was asked and what it refused', async () => {
  const { as, call } = testBackend()
  const sam = await as('sam', { isOperator: true })
  await call('GET', '/api/quote/XIC.TO')
  await call('GET', '/api/quote/xic.to')
  await call('GET', `/api/etf/mer/${BUSY_FEE_TICKER}`)
  const { body: usage } = await sam('GET', '/api/admin/usage')
  expect(usage).toMatchObject({
    rateLimiter: { recentRequests: 3 },
    thin: { distinctTickers24h: 1, rateLimited24h: 1, rateLimitedByFamily: { etf: 1 }, bootWindowOpen: true },
  })
  const { body: performance } = await sam('GET', '/api/admin/performance')
  expect(performance).toMatchObject({
    overall: { count: 4 },
    statusCodes: { '2xx': 3, '4xx': 1 },
    routes: [{ route: 'GET /api/quote/:ticker', count: 2 }, { count: 1 }, { count: 1 }],
  })
})

test('a ticker counts for a day, and those beyond the limit are counted as dropped', () => {
  let now = 0
  const tickers = countTickers(() => now)
  tickers.count(Array.from({ length: 2003 }, (_, index) => `T${index}`))
  tickers.count(['T5'])
  expect(tickers.read()).toEqual({ count: 2000, most: 2000, dropped: 3 })
  now = 25 * HOUR_MS
  tickers.count(['new'])
  expect(tickers.read()).toEqual({ count: 1, most: 2000, dropped: 0 })
})

test('an address that no e-mail can reach is among the suppressed ones', async () => {
  const { as, backend } = testBackend()
  const sam = await as('sam', { isOperator: true })
  const { outbox } = backend.signIn
  for (const to of [
    'jo@example.com',
    'jo@home.invalid',
    'Al@invalid',
    'JO@home.invalid',
    'al@invalid.example',
  ]) {
    outbox.send({ to, subject: 'Hello', body: 'To: me@x.invalid\nDate: never', html: '' })
  }
  const { body } = await sam('GET', '/api/admin/email-suppressions?limit=1&_=5')
  expect(body).toMatchObject({ rows: [{ reason: 'bounced' }], total: 2, available: true })
  expect((await sam('GET', '/api/admin/email-suppressions')).body.rows).toHaveLength(2)
})

test('only people who had the newsletter before their account count as coming from it', async () => {
  const { as, backend } = testBackend()
  const newsletter = manageNewsletter(backend.store)
  newsletter.subscribe('jo@example.com', Date.now() - HOUR_MS)
  const sam = await as('sam', { isOperator: true })
  await as('jo')
  newsletter.subscribe('sam@example.com', Date.now() + HOUR_MS)
  const { body } = await sam('GET', '/api/admin/mission/newsletter-overlap')
  expect(body).toEqual({ matchedAccounts: 1, totalAccounts: 2, overlapPct: 50 })
})
