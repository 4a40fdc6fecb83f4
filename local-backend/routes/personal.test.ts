import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'

const PROFILE = {
  salary: 85_000,
  province: 'ON',
  birth_year: 1990,
  expected_return: 7,
  inflation_rate: null,
  monthly_expenses: 3200,
  emergency_cash: null,
  non_mortgage_debt: null,
}

test('the financial profile is kept while its owner wants that', async () => {
  const { as } = testBackend()
  const [ann, bob] = [await as('ann'), await as('bob')]
  const personal = async () => (await ann('GET', '/api/sync/boot')).body.personal
  const save = async (change: object) => (await ann('POST', '/api/sync/personal', change)).body

  expect(await personal()).toMatchObject({ sync_enabled: true, salary: null })
  expect(await save({ ...PROFILE, source: 'autosave' })).toEqual({})
  // The settings send five of the eight fields.
  const { salary, province, birth_year, expected_return, inflation_rate } = PROFILE
  const fromSettings = { salary, province, birth_year, expected_return, inflation_rate, source: 'toggle' }
  await save({ ...fromSettings, sync_enabled: false })
  expect(await save({ ...PROFILE, salary: 1, source: 'autosave' })).toEqual({ skipped: 'sync_off' })
  expect(await personal()).toEqual({ ...PROFILE, sync_enabled: false })
  await save({ ...fromSettings, salary: 90_000, sync_enabled: true })
  expect(await personal()).toEqual({ ...PROFILE, salary: 90_000, sync_enabled: true })
  expect((await bob('GET', '/api/sync/personal')).body.salary).toBeNull()
})

test('column settings change one by one', async () => {
  const ann = await testBackend().as('ann')
  await ann('POST', '/api/sync/columns', { column_preset: 'analyst', column_order: ['value', 'price'] })
  await ann('POST', '/api/sync/columns', { column_visibility: { cost: true } })
  expect((await ann('GET', '/api/sync/columns')).body).toEqual({
    column_preset: 'analyst',
    column_order: ['value', 'price'],
    column_visibility: { cost: true },
  })
})

test('the answer to the cookie question', async () => {
  const ann = await testBackend().as('ann')
  const choice = { necessary: true, preferences: true, analytics: false }
  const record = { version: 2, choice, source: 'banner', expires_at: '2027-01-01T00:00:00Z' }
  expect((await ann('GET', '/api/cookie-consent')).body).toEqual({ record: null })
  await ann('POST', '/api/cookie-consent', record)
  expect((await ann('GET', '/api/cookie-consent')).body.record).toMatchObject({
    version: 2,
    preferences: true,
    analytics: false,
  })
  const unclear = { ...record, choice: { ...choice, analytics: 'yes' } }
  expect((await ann('POST', '/api/cookie-consent', unclear)).status).toBe(400)
})
