import { expect, test } from 'vitest'
import { newPerson, PASSWORD, type TestSignIn, testSignIn } from './testClient'

const JO = 'jo@example.com'

const post = (address: string, fields: Record<string, string>) =>
  fetch(address, { method: 'POST', body: new URLSearchParams(fields), redirect: 'manual' })

const hidden = (page: string, name: string) =>
  new RegExp(`name="${name}" value="([^"]+)"`).exec(page)?.[1] ?? ''

/** Goes from the button in the dialog to the page that asks for the code. */
async function start(
  { site }: TestSignIn,
  device: ReturnType<TestSignIn['device']>,
  redirectTo = `${site}/app`,
) {
  const { data } = await device.auth.signInWithOAuth({
    provider: 'google',
    options: { redirectTo, skipBrowserRedirect: true },
  })
  const page = await (await fetch(data.url ?? '', { headers: { 'Accept-Language': 'fr-CA' } })).text()
  expect(page).toContain('<html lang="fr">')
  const passage = hidden(page, 'passage')
  const ask = (fields: object) => post(`${site}/auth/v1/authorize`, { passage, language: 'fr', ...fields })
  return { ask }
}

/** Finishes the sign-in with the code from the e-mail. */
async function finish(service: TestSignIn, page: string) {
  const code = /\n(\d{6})\n/.exec((await service.mailTo(JO)).at(-1) ?? '')?.[1] ?? ''
  const proof = hidden(page, 'proof')
  const give = (typed: string) => post(`${service.site}/auth/v1/authorize/code`, { proof, code: typed })
  return { give, code }
}

test('through another service into one’s own account, and only there', async () => {
  const service = await testSignIn()
  const { site, device } = service
  const known = await newPerson(service, JO)
  const { user } = (await known.auth.getSession()).data.session ?? {}

  const [browser, stranger] = [device(), device()]
  const { ask } = await start(service, browser)
  const wrong = await ask({ name: '<b>Jo</b>', email: 'jo' })
  expect([wrong.status, (await wrong.text()).includes('&lt;b&gt;Jo')]).toEqual([400, true])
  const { give, code } = await finish(service, await (await ask({ name: 'Jo', email: JO })).text())
  expect((await give(code === '000000' ? '000001' : '000000')).status).toBe(400)
  const back = new URL((await give(code)).headers.get('Location') ?? '')
  expect(back.origin + back.pathname).toBe(`${site}/app`)
  expect((await give(code)).status).toBe(400)

  const authCode = back.searchParams.get('code') ?? ''
  const { data } = await browser.auth.exchangeCodeForSession(authCode)
  expect(data.user).toMatchObject({ id: user?.id, app_metadata: { provider: 'email' } })
  await start(service, stranger)
  expect((await stranger.auth.exchangeCodeForSession(authCode)).error?.code).toBe('flow_state_not_found')
  expect((await browser.auth.signInWithPassword({ email: JO, password: PASSWORD })).error).toBeNull()
})

test('a code that somebody else picked up opens nothing', async () => {
  const service = await testSignIn()
  const [browser, thief] = [service.device(), service.device()]
  const { ask } = await start(service, browser)
  const { give, code } = await finish(service, await (await ask({ name: 'Jo', email: JO })).text())
  const authCode = new URL((await give(code)).headers.get('Location') ?? '').searchParams.get('code') ?? ''
  await start(service, thief)
  expect((await thief.auth.exchangeCodeForSession(authCode)).error?.code).toBe('bad_code_verifier')
})

test.each([
  ['the phone app', 'ca.talvo.app://auth/callback', 'ca.talvo.app://auth/callback'],
  ['the desktop shell', 'http://127.0.0.1:5123/auth/callback', 'http://127.0.0.1:5123/auth/callback'],
  ['a stranger’s site', 'https://evil.example/app', '/app'],
  ['a look-alike of the phone app', 'ca.talvo.app://auth/callback.evil', '/app'],
])('the way back to %s', async (_, asked, expected) => {
  const service = await testSignIn()
  const { ask } = await start(service, service.device(), asked)
  const back = (await ask({ answer: 'cancel' })).headers.get('Location')
  const whole = expected.startsWith('/') ? service.site + expected : expected
  expect(back).toBe(`${whole}?error=access_denied&error_description=Cancelled.`)
})
