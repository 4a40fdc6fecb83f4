import { vi } from 'vitest'
import { fakeToken } from './signedIn'

interface FakeAccount {
  id: string
  password: string
  /** The code of the authenticator app, if the account has one. */
  code?: string
  username?: string
  data?: Record<string, unknown>
}

interface Answer {
  status?: number
  body?: unknown
}

/**
 * For tests: replaces the sign-in service and the backend's part of an account, and uses the real client. `planned` has
 * answers that come first, by call: `{ 'GET /auth/me?if_missing=empty': [{ status: 503 }] }`. An error there breaks the
 * connection.
 */
export function fakeAccounts(accounts: Record<string, FakeAccount>) {
  vi.stubEnv('TALVO_PUBLIC_AUTH_URL', 'http://sign-in.test')
  const calls: { call: string; json: Record<string, unknown>; person: string | undefined }[] = []
  const planned: Record<string, (Answer | Promise<Answer> | Error)[]> = {}
  let sessions = 0

  const userOf = (email: string) => {
    const { id, code, data = {} } = accounts[email] as FakeAccount
    const factors = code ? [{ id: `factor-${id}`, factor_type: 'totp', status: 'verified' }] : []
    return { id, email, user_metadata: data, factors }
  }
  const sessionOf = (email: string, aal: 'aal1' | 'aal2' = 'aal1') => {
    const user = userOf(email)
    const exp = Math.floor(Date.now() / 1000) + 3600
    const claims = { sub: user.id, session_id: `session-${++sessions}`, aal, exp, amr: ['password'] }
    const access_token = fakeToken(claims)
    return {
      access_token,
      refresh_token: email,
      token_type: 'bearer',
      expires_in: 3600,
      expires_at: exp,
      user,
    }
  }
  const refusal = (status: number, error_code: string, msg: string): Answer => ({
    status,
    body: { error_code, msg },
  })
  const emailOf = (id: string | undefined) =>
    Object.keys(accounts).find((email) => accounts[email]?.id === id) ?? ''

  function answer(call: string, json: Record<string, unknown>, person: string | undefined): Answer {
    const email = emailOf(person)
    const account = accounts[email]
    if (call === 'POST /token?grant_type=password') {
      const wanted = accounts[String(json.email)]
      return wanted?.password === json.password && wanted
        ? { body: sessionOf(String(json.email)) }
        : refusal(400, 'invalid_credentials', 'Invalid login credentials')
    }
    if (call === 'POST /token?grant_type=refresh_token')
      return { body: sessionOf(String(json.refresh_token)) }
    if (call === 'POST /signup') {
      const address = String(json.email)
      if (accounts[address]) return refusal(422, 'user_already_exists', 'User already registered')
      const data = json.data as Record<string, unknown>
      accounts[address] = { id: address, password: String(json.password), data }
      return { body: sessionOf(address) }
    }
    if (call.endsWith('/challenge')) return { body: { id: 'challenge', type: 'totp', expires_at: 0 } }
    if (call.endsWith('/verify')) {
      return json.code === account?.code
        ? { body: sessionOf(email, 'aal2') }
        : refusal(422, 'mfa_verification_failed', 'Invalid TOTP code entered')
    }
    if (call === 'GET /user') return { body: userOf(email) }
    if (call.startsWith('GET /auth/me')) {
      return account?.username
        ? { body: { username: account.username } }
        : { body: { profile_missing: true } }
    }
    if (call === 'POST /auth/profile' && account) account.username = String(json.username)
    return { body: {} }
  }

  vi.stubGlobal('fetch', async (address: string, { method = 'GET', headers, body }: RequestInit = {}) => {
    const call = `${method} ${address.replace(/^https?:\/\/[^/]+(\/api)?/, '')}`
    const token = new Headers(headers).get('Authorization')?.split('.')[1]
    const person =
      token && (JSON.parse(atob(token.replace(/-/g, '+').replace(/_/g, '/'))) as { sub: string }).sub
    const json = typeof body === 'string' ? JSON.parse(body) : {}
    calls.push({ call, json, person })
    const next = (await planned[call]?.shift()) ?? answer(call, json, person)
    if (next instanceof Error) throw next
    const { status = 200, body: content } = next
    return new Response(JSON.stringify(content ?? {}), { status })
  })
  return {
    accounts,
    calls,
    planned,
    sessionOf,
    named: (call: string) => calls.filter((made) => made.call === call),
  }
}
