/*
 * Runs the sync routes through a test backend, as one or two people, and mostly reads back over
 * the same routes what was written. The steps within a test build on each other: each expects the
 * state that the requests before it left behind.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { testBackend } from '../testBackend'

const row = { id: 'p1', name: 'Mine', holdings: [{ id: 'h1', shares: 10 }], sync_enabled: true }
const PORTFOLIOS = '/api/sync/portfolio?with=deleted'

test('portfolios are kept for their owner, go and come back, and can be erased', async () => {
  const { as } = testBackend()
  const [ann, bob] = [await as('ann'), await as('bob')]
  // Without a stored document the answer has no fields at all, unlike the one after an erasure,
  // which has empty rows and a flag.
  expect((await ann('GET', PORTFOLIOS)).body).toEqual({})
  expect((await ann('POST', '/api/sync/portfolio', row)).body).toEqual({ id: 'p1' })
  // The id is known, so this replaces the row in its place and adds no second one.
  await ann('POST', '/api/sync/portfolio', { ...row, name: 'Ours', sync_enabled: false })
  const renamed = { ...row, name: 'Ours', sync_enabled: false }
  expect((await ann('GET', '/api/sync/portfolio')).body).toEqual([renamed])
  expect((await bob('GET', '/api/sync/portfolio')).body).toEqual([])

  // Rows are looked up under the person who asks. Bob has none, so his request changes nothing.
  await bob('DELETE', '/api/sync/portfolio/p1')
  await ann('DELETE', '/api/sync/portfolio/p1')
  // A device that hasn't heard of the removal yet must not bring the portfolio back.
  await ann('POST', '/api/sync/portfolio', row)
  // The flag tells whether the cloud data was erased, not whether a row is left.
  const removed = { rows: [], deleted: [{ id: 'p1' }], portfolioSyncEnabled: true }
  expect((await ann('GET', PORTFOLIOS)).body).toEqual(removed)
  await ann('POST', '/api/sync/portfolio/p1/restore')
  // The name is "Mine" again: the late version above replaced the content of the removed row,
  // though it stayed removed.
  expect((await ann('GET', PORTFOLIOS)).body).toMatchObject({ rows: [row], deleted: [] })

  const { deleted } = (await ann('DELETE', '/api/auth/cloud-data')).body
  expect(deleted).toEqual({ portfolios: 1, personalData: 0 })
  expect((await ann('GET', PORTFOLIOS)).body).toMatchObject({ rows: [], portfolioSyncEnabled: false })
  // Erasing stores a personal document with sync switched off. Somebody without a document would
  // get true.
  expect((await ann('GET', '/api/sync/boot')).body.personal.sync_enabled).toBe(false)
  // A row with sync_enabled ends the erased state.
  await ann('POST', '/api/sync/portfolio', row)
  expect((await ann('GET', PORTFOLIOS)).body).toMatchObject({ rows: [row], portfolioSyncEnabled: true })
  expect((await ann('POST', '/api/sync/portfolio', { ...row, holdings: {} })).status).toBe(400)
})

test('a removed portfolio can come back for 15 days, then nothing of it is left but its id', async () => {
  // This has to come before testBackend, since the routes start their daily interval when they are
  // created. Only setInterval is faked, so Date.now() below is still the real time.
  vi.useFakeTimers({ toFake: ['setInterval'] })
  onTestFinished(() => void vi.useRealTimers())
  const { as, call, backend } = testBackend()
  // Counts from the real time, not from the last call: 14 and then 30 puts the clock at day 30,
  // not 44.
  const afterDays = (days: number) =>
    call('POST', '/__test/clock', { now: new Date(Date.now() + days * 24 * 3_600_000).toISOString() })
  const ann = await as('ann')
  await ann('POST', '/api/sync/portfolio', row)
  await ann('DELETE', '/api/sync/portfolio/p1')
  await afterDays(14)
  await ann('POST', '/api/sync/portfolio/p1/restore')
  expect((await ann('GET', PORTFOLIOS)).body).toMatchObject({ rows: [row], deleted: [] })

  await ann('DELETE', '/api/sync/portfolio/p1')
  // The second removal was on day 14, so 16 days have passed, one more than the limit.
  await afterDays(30)
  // The content is deleted even if no request comes.
  vi.advanceTimersByTime(24 * 3_600_000)
  expect(JSON.stringify(backend.store.list('portfolios'))).not.toMatch(/Mine|h1/)
  expect((await ann('GET', PORTFOLIOS)).body).toMatchObject({ rows: [], deleted: [{ id: 'p1' }] })
  // An empty row would empty the device that wants it back.
  await ann('POST', '/api/sync/portfolio/p1/restore')
  expect((await ann('GET', PORTFOLIOS)).body).toMatchObject({ rows: [], deleted: [] })
})

test('preferences change one by one', async () => {
  const ann = await testBackend().as('ann')
  await ann('POST', '/api/sync/preferences', { theme: 'dark', colorblind_cues: false })
  await ann('POST', '/api/sync/preferences', { theme: 'light' })
  expect((await ann('GET', '/api/sync/preferences')).body).toEqual({ theme: 'light', colorblind_cues: false })
})

test('what is synced is switched for one person, and outlasts later choices', async () => {
  const { as } = testBackend()
  const [ann, bob] = [await as('ann'), await as('bob')]
  await ann('POST', '/api/sync/preferences/flags', { prefs_sync_enabled: false })
  await ann('POST', '/api/sync/preferences/flags', { columns_sync_enabled: true })
  await ann('POST', '/api/sync/preferences', { theme: 'dark' })
  const flagsOf = async (ask: typeof ann) => [
    (await ask('GET', '/api/sync/preferences')).body,
    (await ask('GET', '/api/sync/columns')).body,
  ]
  expect(await flagsOf(ann)).toEqual([
    { theme: 'dark', prefs_sync_enabled: false },
    { columns_sync_enabled: true },
  ])
  expect(await flagsOf(bob)).toEqual([{}, {}])
})
