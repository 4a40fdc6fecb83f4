import { expect, test } from 'vitest'
import { newPerson, PASSWORD, testSignIn } from '../signIn/testClient'
import { testBackend } from '../testBackend'

const JO = 'jo@example.com'

test('a profile is made at the first sign-in, and its name signs in too', async () => {
  const service = await testSignIn()
  const [jo, other] = [await newPerson(service, JO), await newPerson(service, 'jo@example.org')]
  const profile = { username: 'jo.smith', display_name: 'Jo', language: 'fr' }
  expect((await jo.ask('GET', '/auth/me')).status).toBe(404)
  for (const person of [jo, other, jo]) {
    expect((await person.ask('POST', '/auth/profile', profile)).status).toBe(200)
  }
  expect((await jo.ask('GET', '/auth/me')).body).toEqual({
    username: 'jo.smith',
    display_name: 'Jo',
    email: JO,
    email_verified_at: expect.stringMatching(/^20/),
    is_admin: false,
    onboarding_completed: false,
    newsletter_sub: false,
  })
  // The name was taken: without another one they would never get a profile.
  expect((await other.ask('GET', '/auth/me')).body).toMatchObject({ username: 'jo.smith_2', is_admin: false })

  const change = (fields: object) => other.ask('PATCH', '/auth/profile', fields)
  expect((await change({ username: 'Jo.Smith' })).body.code).toBe('USERNAME_TAKEN')
  expect((await change({ username: 'a b' })).body.code).toBe('INVALID_INPUT')
  expect((await change({ default_view: 'admin' })).body.code).toBe('INVALID_INPUT')
  expect((await change({ is_admin: true, onboarding_completed: true, default_view: 'tools' })).status).toBe(
    200,
  )
  expect((await other.ask('GET', '/auth/me')).body).toMatchObject({
    is_admin: false,
    onboarding_completed: true,
    default_view: 'tools',
  })

  const phone = service.device()
  const enter = (email: string, password = PASSWORD) =>
    phone.ask('POST', '/auth/native-login', { email, password })
  expect(await enter('jo.smith', 'wrong')).toMatchObject({ status: 401, body: { code: 'INVALID_INPUT' } })
  expect(await enter('nobody')).toMatchObject({ status: 401, body: { code: 'INVALID_INPUT' } })
  await phone.auth.setSession((await enter('JO.smith')).body)
  expect((await phone.ask('GET', '/auth/me')).body.email).toBe(JO)
})

test('the name from the sign-up signs in before there is a profile, and never takes an address', async () => {
  const service = await testSignIn()
  const join = async (email: string, username: unknown, password: string) => {
    const { auth } = service.device()
    await auth.signUp({ email, password, options: { data: { username } } })
    return () => service.openLink(service.device(), email)
  }
  const enter = async (email: string, password: string) =>
    (await service.call('POST', '/api/auth/native-login', { email, password })).status
  const confirm = await join(JO, 'jo.smith', PASSWORD)
  expect(await enter('jo.smith', PASSWORD)).toBe(401)
  await confirm()
  expect(await enter(' JO.smith', PASSWORD)).toBe(200)

  // Anybody can send something else in place of a name. It must not get in other people's way.
  await (await join('odd@example.com', { toString: 'x' }, PASSWORD))()
  expect(await enter('jo.smith', PASSWORD)).toBe(200)

  const confirmOther = await join('other@example.com', JO, 'Another-word-2')
  await confirmOther()
  expect([await enter(JO, PASSWORD), await enter(JO, 'Another-word-2')]).toEqual([200, 401])
})

test('tokens are never kept with the answers that are given again', async () => {
  const service = await testSignIn()
  await newPerson(service, JO)
  const enter = async () => {
    const body = { email: JO, password: PASSWORD }
    const answer = await service.call('POST', '/api/auth/native-login', body, { 'Idempotency-Key': 'one' })
    return answer.body.refresh_token
  }
  expect(await enter()).not.toBe(await enter())
})

test('an address is confirmed by a link that ends', async () => {
  const { call, as } = testBackend()
  const ann = await as('ann', { confirmedAt: null })
  const send = () => ann('POST', '/api/auth/send-email-verification', { language: 'fr' })
  const token = async () => {
    const mails: string[] = (await call('GET', '/__test/outbox')).body
    return { token: /token=(\S+)/.exec(mails.at(-1) ?? '')?.[1] }
  }
  const verify = async (body: object) => (await call('POST', '/api/auth/verify-email', body)).body
  const later = (ms: number) =>
    call('POST', '/__test/clock', { now: new Date(Date.now() + ms).toISOString() })

  expect((await send()).body).toEqual({ cooldownMs: 45_000 })
  expect((await send()).body).toMatchObject({ code: 'RATE_LIMITED', retry_after_ms: expect.any(Number) })
  const first = await token()
  await later(4 * 86_400_000)
  expect((await verify(first)).code).toBe('EMAIL_VERIFY_TOKEN_EXPIRED')
  await send()
  expect(await verify(await token())).toEqual({ alreadyVerified: false })
  expect((await verify(await token())).code).toBe('EMAIL_VERIFY_TOKEN_INVALID')
  expect((await send()).body).toEqual({ alreadyVerified: true })
})

test('the newsletter comes to those who confirmed, until they leave', async () => {
  const { call, as } = testBackend()
  const post = async (path: string, body: object) =>
    (await call('POST', `/api/newsletter/${path}`, body)).body
  const token = async () => {
    const mails: string[] = (await call('GET', '/__test/outbox')).body
    return { token: /token=(\S+)/.exec(mails.at(-1) ?? '')?.[1] }
  }
  const subscribe = async (email: string, turnstileToken?: string) =>
    (await post('subscribe', { email, locale: 'en', source: 'score-page', turnstileToken })).code
  const pass = async () => (await call('POST', '/api/challenge/token')).body.token
  const used = await pass()
  expect(await subscribe('ann@example.com')).toBe('CAPTCHA_FAILED')
  expect(await subscribe('ann@example.com', 'made up')).toBe('CAPTCHA_FAILED')
  expect(await subscribe('x@mailinator.com', used)).toBe('INVALID_EMAIL_DOMAIN')
  expect(await subscribe('ann@example.com', used)).toBe('CAPTCHA_FAILED')
  expect(await subscribe('ann@example.com', await pass())).toBeUndefined()
  const ann = await as('ann')
  const status = async () => (await ann('GET', '/api/newsletter/subscription-status')).body.subscribed
  expect(await status()).toBe(false)
  const confirmation = await token()
  expect(await post('confirm', confirmation)).toEqual({ status: 'confirmed' })
  expect([await status(), await post('confirm', confirmation)]).toEqual([true, { status: 'invalid' }])

  const leave = await token()
  expect(await post('unsubscribe', leave)).toEqual({ status: 'unsubscribed', email: 'ann@example.com' })
  expect(await post('unsubscribe', leave)).toEqual({ status: 'already', email: 'ann@example.com' })
  expect(await post('unsubscribe', { token: 'x.y' })).toEqual({ status: 'invalid' })
  await ann('POST', '/api/newsletter/consent', { locale: 'fr' })
  expect(await status()).toBe(true)
  await ann('POST', '/api/newsletter/withdraw')
  expect(await status()).toBe(false)
})
