import { expect, test, vi } from 'vitest'
import type { AlertEventSetting } from '../../client/src/data/wire/admin/alertMails'
import { newPerson, testSignIn } from '../signIn/testClient'
import { manageSuppressions } from '../suppressions'
import { testBackend } from '../testBackend'

async function openPanel() {
  const { backend, call, as } = testBackend()
  const operator = await as('sam', { isOperator: true })
  const setClock = (now: string) => call('POST', '/__test/clock', { now })
  const setThreshold = (body: object) => operator('PATCH', '/api/admin/thresholds/finnhub_calls', body)
  /** The alerts are created when they are first asked for. */
  const alerts = async (): Promise<AlertEventSetting[]> =>
    (await operator('GET', '/api/admin/notifications')).body.events
  const statusOf = async (event: string) => (await alerts()).find((one) => one.event_type === event)?.status
  const change = (event: string, body: object) => operator('PATCH', `/api/admin/notifications/${event}`, body)
  const subjects = () => backend.signIn.outbox.read().map((mail) => /^Subject: (.*)$/m.exec(mail)?.[1])
  return { backend, as, operator, setClock, setThreshold, alerts, statusOf, change, subjects }
}

test('a service over its threshold is an alert, on its card and in one e-mail a day', async () => {
  const { operator, setClock, setThreshold, alerts, subjects } = await openPanel()
  await setClock('2026-03-07T12:00:00Z')
  await alerts()
  expect((await operator('GET', '/api/admin/alerts/active')).body).toEqual([])

  await setThreshold({ warning_pct: 10 })
  await setClock('2026-03-07T12:05:00Z')
  const active = await operator('GET', '/api/admin/alerts/active')
  expect(active.body).toMatchObject([{ service_key: 'finnhub_calls', level: 'warning', pct: 23 }])
  expect((await operator('GET', '/api/admin/infrastructure')).body.finnhub.status).toBe('warning')
  await setClock('2026-03-07T20:00:00Z')
  await operator('GET', '/api/admin/thresholds')
  expect(subjects()).toEqual(['Warning: Finnhub calls per minute (23%)'])
})

test('a request that breaks the backend is an alert, one that it refuses on purpose is none', async () => {
  const { backend, operator, alerts, subjects } = await openPanel()
  await alerts()
  await operator('PATCH', '/api/admin/controls/feature%3Acloud_sync', { disabled: true })
  const refused = [
    await operator('GET', '/api/sync/boot'),
    await operator('POST', '/api/admin/data-sources/qpp/refresh'),
  ]
  expect(refused.map(({ status }) => status)).toEqual([503, 502])
  expect(subjects()).toEqual([])

  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(backend.profiles, 'find').mockImplementation(() => {
    throw new Error('The file is damaged.')
  })
  expect((await operator('GET', '/api/auth/me')).status).toBe(500)
  expect(subjects()).toEqual(['Failed request: GET /api/auth/me'])
})

test.each([{ warning_pct: 101 }, { warning_pct: 8.5 }, { critical_pct: '80' }, {}])(
  '%j is no threshold',
  async (body) => {
    const { setThreshold } = await openPanel()
    expect((await setThreshold(body)).status).toBe(400)
  },
)

test('an alert tells whom it names, and nobody once its row is gone', async () => {
  const { backend, as, operator, alerts, statusOf, change, subjects } = await openPanel()
  await as('jo', { isOperator: true, language: 'fr' })
  expect((await alerts()).map(({ status }) => status)).toEqual(['live', 'live', 'live', 'live'])
  await change('server_error', { enabled: false })
  await change('sign_in_guesses', { _delete: true })
  await change('service_critical', { email_to: 'jo@example.com' })
  await change('disk_full', { enabled: true, email_to: 'ops@example.com', category: 'custom' })
  expect(await Promise.all(['server_error', 'sign_in_guesses', 'disk_full'].map(statusOf))).toEqual([
    'disabled',
    'no_row',
    'orphan_row',
  ])
  await operator('POST', '/api/admin/notifications/disk_full/test')
  await operator('POST', '/api/admin/notifications/service_critical/test')
  expect(subjects()).toEqual(['Test: disk_full', 'Essai\u00a0: Service au-delà de son seuil critique'])
  expect((await operator('POST', '/api/admin/notifications/sign_in_guesses/test')).status).toBe(404)
  manageSuppressions(backend.store).add('ops@example.com', { at: '2026-03-07T12:00:00Z', reason: 'bounced' })
  expect((await operator('POST', '/api/admin/notifications/disk_full/test')).status).toBe(409)
})

test('the alerts follow an operator to a new address, and pass to another one with the account’s end', async () => {
  const service = await testSignIn()
  const [sam, pat, kim] = [
    await newPerson(service, 'sam@example.com'),
    await newPerson(service, 'pat@example.com'),
    await newPerson(service, 'kim@example.com'),
  ]
  const alerts = async (operator = kim) => {
    const { events } = (await operator.ask('GET', '/admin/notifications')).body
    return events.map(({ row }: AlertEventSetting) => row && [row.email_to, row.enabled])
  }
  for (const email of ['sam@example.com', 'pat@example.com', 'kim@example.com']) {
    await service.call('POST', '/__test/operators', { email })
  }
  // Anyone who is suspended gets none of them.
  await kim.ask('POST', `/admin/users/${(await pat.auth.getUser()).data.user?.id}/suspend`)
  await sam.ask('GET', '/admin/notifications')
  await sam.ask('PATCH', '/admin/notifications/server_error', { enabled: false })
  const expected = (email: string) => [true, true, false, true].map((isOn) => [email, isOn])

  await sam.auth.updateUser({ email: 'sam@example.org' })
  await service.openLink(sam, 'sam@example.org')
  expect(await alerts()).toEqual(expected('sam@example.org'))
  await sam.ask('DELETE', '/auth/account')
  expect(await alerts()).toEqual(expected('kim@example.com'))

  // Nobody is left to take them, until there is an operator again.
  await kim.ask('DELETE', '/auth/account')
  const lee = await newPerson(service, 'lee@example.com')
  await service.call('POST', '/__test/operators', { email: 'lee@example.com' })
  expect(await alerts(lee)).toEqual([1, 2, 3, 4].map(() => ['lee@example.com', true]))
})

test.each([
  ['server_error', { email_to: '' }],
  ['server_error', { email_to: 'a@example.com\nSubject: Yours' }],
  ['new_one', { enabled: true }],
  ['New one', { email_to: 'a@example.com' }],
])('the alert "%s" refuses %j', async (event, body) => {
  const { alerts, change } = await openPanel()
  await alerts()
  expect((await change(encodeURIComponent(event), body)).status).toBe(400)
})

test('the backend tells its own figures as they are', async () => {
  const { backend, as, operator } = await openPanel()
  await as('jo')
  await operator('GET', '/api/admin/nowhere')
  await operator('POST', '/api/telemetry/captcha', { event: 'success' })
  await operator('POST', '/api/telemetry/captcha', { event: 'error' })
  backend.signIn.outbox.send({ to: 'jo@example.com', subject: 'Hello', body: '', html: '' })
  const { body } = await operator('GET', '/api/admin/infrastructure')
  expect(body).toMatchObject({
    supabase: { authUsers: 2, rowCounts: { accounts: 2 } },
    resend: { sentToday: 1, sentMonth: 1 },
    turnstile: { successRate: 50, errors: 1, status: 'critical' },
    _meta: { totalRequestsServed: 3 },
  })
  expect(backend.measures.requests().map(({ route, status }) => [route, status])).toEqual([
    ['(unknown path)', 404],
    ['POST /api/telemetry/captcha', 200],
    ['POST /api/telemetry/captcha', 200],
    ['GET /api/admin/infrastructure', 200],
  ])
})
