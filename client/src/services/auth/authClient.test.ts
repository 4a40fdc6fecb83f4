// @vitest-environment jsdom
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { fakeBackend } from '../backend/fakeBackend'

const KEY = 'talvo_auth_session'

let service: Awaited<ReturnType<typeof fakeBackend>>
let auth: typeof import('./authClient')

beforeAll(async () => {
  service = await fakeBackend(vi.stubEnv)
  // The client logs each outage, and these tests cause some on purpose.
  for (const level of ['error', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {})
  return () => service.stop()
})

beforeEach(async () => {
  vi.resetModules()
  vi.stubEnv('TALVO_PUBLIC_AUTH_URL', `${service.origin}/auth/v1`)
  auth = await import('./authClient')
  service.requests.length = 0
  localStorage.clear()
})

afterEach(() => {
  vi.useRealTimers()
})

const nowSeconds = () => Math.floor(Date.now() / 1000)

function session(name: string, secondsLeft: number) {
  const expires_at = nowSeconds() + secondsLeft
  const claims = Buffer.from(JSON.stringify({ sub: name, exp: expires_at })).toString('base64url')
  return {
    access_token: `${btoa('{"alg":"HS256","typ":"JWT"}')}.${claims}.c2lnbg`,
    refresh_token: 'refresh',
    token_type: 'bearer',
    expires_in: 3600,
    expires_at,
    user: { id: name },
  }
}

const store = (stored: object) => localStorage.setItem(KEY, JSON.stringify(stored))

it('asks for no token for a guest, nor without a service', async () => {
  expect(await auth.currentAccessToken()).toBeNull()
  store(session('ada', 3600))
  vi.resetModules()
  vi.stubEnv('TALVO_PUBLIC_AUTH_URL', '')
  const unconfigured = await import('./authClient')
  expect([await unconfigured.authClient(), await unconfigured.currentAccessToken()]).toEqual([null, null])
  expect(service.requests).toEqual([])
})

it('uses a token that lasts as it is, and renews one that ran out', async () => {
  const lasting = session('ada', 3600)
  store(lasting)
  expect(await auth.currentAccessToken()).toBe(lasting.access_token)
  expect(service.requests).toEqual([])

  store(session('ada', -10))
  const renewed = session('ada-again', 3600)
  service.answer = { body: renewed }
  expect(await auth.currentAccessToken()).toBe(renewed.access_token)
  expect(service.requests[0]?.path).toBe('/auth/v1/token?grant_type=refresh_token')
})

it('asks for nothing in the name of somebody who hasn’t given their second factor', async () => {
  const factors = [{ id: 'app', factor_type: 'totp', status: 'verified' }]
  const halfWay = { ...session('ada', 3600), user: { id: 'ada', factors } }
  store(halfWay)
  expect(await auth.currentAccessToken()).toBeNull()
  // An authenticator app was set up on another device since.
  store(session('ada', -10))
  service.answer = { body: halfWay }
  expect(await auth.currentAccessToken()).toBeNull()
})

it.each([
  ['a token in its last minute still serves', 60],
  ['one that ran out does not', -10],
])('delays no request when the service does not answer: %s', async (_situation, secondsLeft) => {
  const stored = session('ada', secondsLeft)
  store(stored)
  service.answer = { hold: new Promise(() => {}) }
  await auth.authClient()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const token = auth.currentAccessToken()
  await vi.advanceTimersByTimeAsync(3000)
  expect(await token).toBe(secondsLeft > 0 ? stored.access_token : null)
})
