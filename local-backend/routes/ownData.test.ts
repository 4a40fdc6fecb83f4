import { randomUUID } from 'node:crypto'
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { describeDevice } from '../sender'
import { newPerson, PASSWORD, type TestSignIn, testSignIn } from '../signIn/testClient'
import { temporaryFolder } from '../testBackend'

const CHROME = 'AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0'

test.each([
  [`Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${CHROME} Safari/537.36`, 'Chrome · Windows'],
  [`Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${CHROME} Safari/537.36 Edg/140.0.0.0`, 'Edge · Windows'],
  [`Mozilla/5.0 (Macintosh) ${CHROME} talvo-desktop/1.0 Safari/537.36`, 'Talvo Desktop · macOS'],
  [`Mozilla/5.0 (Linux; Android 15; Pixel 9) ${CHROME} Mobile Safari/537.36`, 'Chrome · Android'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) Version/18.0 Safari/604.1', 'Safari · iOS'],
  ['curl/8', ''],
])('%s is %s', (agent, device) => {
  expect(describeDevice(agent)).toBe(device)
})

test('a person sees where they are signed in, and ends those sessions and no others', async () => {
  const service = await testSignIn()
  const laptop = await newPerson(service, 'jo@example.com')
  const other = await newPerson(service, 'bo@example.com')
  const signIn = async () => {
    const device = service.device()
    await device.auth.signInWithPassword({ email: 'jo@example.com', password: PASSWORD })
    return device
  }
  const [phone, tablet, desktop] = [await signIn(), await signIn(), await signIn()]
  const list = async (device: typeof laptop) => (await device.ask('GET', '/auth/sessions')).body.sessions
  const current = async (device: typeof laptop) =>
    (await list(device)).find(({ isCurrent }: { isCurrent: boolean }) => isCurrent).id

  expect(await list(laptop)).toHaveLength(4)
  const [ofOther, ofPhone] = [await current(other), await current(phone)]
  expect((await laptop.ask('DELETE', `/auth/sessions/${ofOther}`)).status).toBe(404)
  expect((await laptop.ask('DELETE', `/auth/sessions/${ofPhone}`)).status).toBe(200)
  expect((await phone.ask('GET', '/auth/me')).body.code).toBe('SESSION_REVOKED')
  expect((await laptop.ask('DELETE', '/auth/sessions')).body).toEqual({ revoked: 2 })
  for (const ended of [tablet, desktop]) {
    expect((await ended.ask('GET', '/auth/me')).body.code).toBe('SESSION_REVOKED')
  }
  expect([(await list(laptop)).length, (await list(other)).length]).toEqual([1, 1])
})

/** Makes the backend store something about a person in every collection. Returns what is stored in each. */
async function leaveTraces(service: TestSignIn, name: string) {
  const [first, email, asked] = [`${name}@example.com`, `${name}@example.org`, `${name}@example.net`]
  const device = await newPerson(service, first)
  const { ask, auth } = device
  const send = async (path: string, body: object = {}, method = 'POST') => {
    const answer = await ask(method, path, body)
    expect([path, answer.status]).toEqual([path, 200])
    return answer.body
  }
  await send('/auth/profile', { username: name, display_name: name, language: 'en' })
  await send('/newsletter/consent', { locale: 'en' })
  await auth.updateUser({ email })
  await service.openLink(device, email)
  await auth.updateUser({ email: asked })
  // Somebody asks for an account with the same address.
  await service.device().auth.signUp({ email, password: PASSWORD, options: { data: { username: name } } })

  await send('/sync/preferences', { theme: `${name}-theme` })
  await send('/sync/columns', { column_order: [`${name}-column`] })
  await send('/sync/personal', { salary: 85_000, source: 'autosave' })
  await send('/sync/portfolio', { id: '1', name: `${name}-portfolio`, holdings: [], sync_enabled: true })
  await send('/consent', { document: 'terms_of_use', version: '1', email })
  const choice = { preferences: true, analytics: false }
  await send('/cookie-consent', { version: 1, choice, source: 'banner', expires_at: '2030' })
  const snapshot = { metadata: {}, tool_snapshot: {} }
  await send('/feedback', { tool_key: 'fire', rating: 5, message: `${name}-feedback`, ...snapshot })
  await send('/notifications/read-all')
  const wish = { email, broker_guess: 'Acme', file_size_bytes: 1, file_first_line: `${name}-line` }
  const file = { file_encoding: 'utf-8', sanitized_file: null, user_details: `${name}-details` }
  const key = { 'Idempotency-Key': randomUUID() }
  await service.call('POST', '/api/csv-waitlist', { ...wish, ...file }, key)
  const { token: turnstileToken } = (await service.call('POST', '/api/challenge/token')).body
  const request = { email: email.toUpperCase(), turnstileToken }
  await service.call('POST', '/api/newsletter/subscribe', request, key)
  const { token } = await service.linkTo(email.toUpperCase())
  await service.call('POST', '/api/newsletter/confirm', { token }, key)

  const { data: factor } = await auth.mfa.enroll({ factorType: 'totp', friendlyName: 'Talvo' })
  await auth.mfa.challenge({ factorId: factor?.id ?? '' })
  await auth.resetPasswordForEmail(email)
  await auth.signInWithPassword({ email, password: 'wrong' })
  const { user, access_token = '' } = (await auth.getSession()).data.session ?? {}
  await service.call('POST', '/api/widget/token', {}, { ...key, Authorization: `Bearer ${access_token}` })
  return { device, id: user?.id ?? '', email, secret: factor?.totp.secret ?? '' }
}

test('the devices of a deleted account hear why their session ended', async () => {
  const service = await testSignIn()
  const laptop = await newPerson(service, 'jo@example.com')
  const signIn = async () => {
    const device = service.device()
    await device.auth.signInWithPassword({ email: 'jo@example.com', password: PASSWORD })
    return device
  }
  const renew = async ({ auth }: typeof laptop) => {
    const { refresh_token } = (await auth.getSession()).data.session ?? {}
    return (await service.call('POST', '/auth/v1/token?grant_type=refresh_token', { refresh_token })).body
  }
  const tablet = await signIn()
  await laptop.auth.signOut({ scope: 'others' })
  const phone = await signIn()
  expect((await laptop.ask('DELETE', '/auth/account')).status).toBe(200)

  // The first answer may get lost: a second try hears that it is done.
  for (const [device, method, path] of [
    [laptop, 'DELETE', '/auth/account'],
    [phone, 'GET', '/auth/me'],
  ] as const) {
    const { body } = await device.ask(method, path)
    expect(body).toMatchObject({ code: 'SESSION_REVOKED', details: { account_deleted: true } })
    expect(await renew(device)).toMatchObject({
      error_code: 'refresh_token_not_found',
      account_deleted: true,
    })
  }
  // This session had ended before, in another way.
  expect((await tablet.ask('GET', '/auth/me')).body.details).toBeUndefined()
  expect((await renew(tablet)).account_deleted).toBeUndefined()
})

test('an export tells all that is kept, and a deleted account leaves nothing', async () => {
  const dataFolder = temporaryFolder()
  const service = await testSignIn({ dataFolder })
  await service.call('POST', '/__test/notices', { title_en: 'For everybody' })
  const jo = await leaveTraces(service, 'jolene')
  const bo = await leaveTraces(service, 'bohdan')
  const operator = await newPerson(service, 'sam@example.com')
  await service.call('POST', '/__test/operators', { email: 'sam@example.com' })
  await operator.ask('PATCH', '/admin/notifications/disk_full', { email_to: jo.email })

  const told = await jo.device.ask('GET', '/auth/export')
  const text = JSON.stringify(told.body)
  expect(told.body).toMatchObject({
    account: { email: jo.email, formerEmails: ['jolene@example.com'] },
    profile: { username: 'jolene' },
    preferences: { theme: 'jolene-theme' },
    columns: { column_order: ['jolene-column'] },
    financialProfile: { salary: 85_000 },
    portfolios: { rows: [{ name: 'jolene-portfolio' }] },
    notifications: [{ title_en: 'For everybody' }],
    feedback: [{ message: 'jolene-feedback' }],
    brokerWaitlist: [{ user_details: 'jolene-details' }],
    agreements: [{ document: 'terms_of_use' }],
  })
  for (const [name, section] of Object.entries(told.body)) {
    expect([name, section === null || (Array.isArray(section) && section.length === 0)]).toEqual([
      name,
      false,
    ])
  }
  expect(text).not.toContain('bohdan')
  expect(text).not.toContain(jo.secret)
  expect(text).not.toMatch(/"(password|token|secret)":/)
  expect((await jo.device.ask('GET', '/auth/export')).status).toBe(429)
  expect((await bo.device.ask('GET', '/auth/export')).status).toBe(200)

  expect((await jo.device.ask('DELETE', '/auth/account')).status).toBe(200)
  // What was removed from the database stands nowhere in its file.
  const files = readdirSync(dataFolder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => readFileSync(join(entry.parentPath, entry.name), 'latin1').toLowerCase())
    .join('\n')
  for (const trace of ['jolene', jo.id]) expect(files.split(trace).length - 1).toBe(0)
  for (const trace of ['bohdan-portfolio', 'bohdan-details', bo.id]) expect(files).toContain(trace)
  expect((await jo.device.ask('GET', '/auth/me')).body.code).toBe('SESSION_REVOKED')
  expect((await bo.device.ask('GET', '/auth/me')).body.username).toBe('bohdan')

  // Bo's first address belongs to somebody else by now.
  const heir = 'bohdan@example.com'
  await newPerson(service, heir)
  const mails = await service.mailTo(heir)
  expect((await bo.device.ask('DELETE', '/auth/account')).status).toBe(200)
  expect(await service.mailTo(heir)).toEqual(mails)
})
