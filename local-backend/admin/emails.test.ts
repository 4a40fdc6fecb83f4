/*
 * Follows contacts through the operators' e-mail routes: which group an address falls into, what
 * suppressing it stops, and what the export contains. The tests share one helper, which opens a
 * fresh backend with sam as operator. An action needs the token from a listed row, so the tests
 * look a contact up before they act on it.
 */
import { expect, test } from 'vitest'
import type { EmailContactRow } from '../../client/src/data/wire/admin/emails'
import { testBackend } from '../testBackend'
import { tokenFor } from '../testPeople'

async function openContacts() {
  const { app, backend, call, as } = testBackend()
  const sam = await as('sam', { isOperator: true })
  const list = async (query = 'cohort=all'): Promise<EmailContactRow[]> =>
    (await sam('GET', `/api/admin/emails?limit=200&${query}`)).body.rows
  // Looks for a part of the address and takes the first row, so the name should occur in one
  // address only.
  const find = async (name: string) => (await list(`cohort=all&q=${name}`))[0]
  const act = async (action: string, contact?: EmailContactRow) =>
    (await sam('POST', `/api/admin/emails/action/${action}`, { action_token: contact?.action_token })).body
  /** Somebody without an account. */
  const subscribe = async (email: string) => {
    // Goes the whole way of a visitor: challenge, request, then the link in the last mail of the
    // outbox. Without a mail there is no token to confirm with.
    const { token: turnstileToken } = (await call('POST', '/api/challenge/token')).body
    const wish = { email, locale: 'fr', source: 'faq', turnstileToken }
    await call('POST', '/api/newsletter/subscribe', wish)
    const mails: string[] = (await call('GET', '/__test/outbox')).body
    const token = /confirm\?token=(\S+)/.exec(mails.at(-1) ?? '')?.[1]
    return (await call('POST', '/api/newsletter/confirm', { token })).body.status
  }
  return { app, backend, call, as, sam, list, find, act, subscribe }
}

test('an address stands once, under what it is known for', async () => {
  const { as, sam, list, find, act, subscribe } = await openContacts()
  const jo = await as('jo')
  await jo('POST', '/api/newsletter/consent', { locale: 'en' })
  // The three addresses without an account end differently: ann stays, old leaves, and bad is
  // suppressed after subscribing.
  await subscribe('ann@example.ca')
  await subscribe('old@example.ca')
  await act('unsubscribe', await find('old'))
  await subscribe('bad@example.ca')
  await act('suppress', await find('bad'))
  expect(
    Object.fromEntries((await list()).map(({ email, cohort }) => [email.split('@')[0], cohort])),
  ).toEqual({
    sam: 'account_only',
    jo: 'both',
    ann: 'subscriber_only',
    old: 'resend_legacy',
    bad: 'suppressed',
  })
  // The search ignores capitals in what the operator types.
  expect(await find('ANN')).toMatchObject({
    resend_status: 'subscribed',
    subscriber_locale: 'fr',
    subscriber_source: 'faq',
  })
  const { body } = await sam('GET', '/api/admin/emails?cohort=both&limit=1')
  // The outer total follows the filter, while the metrics cover all five contacts. Two subscribers
  // and two accounts with one in common are three people, hence 33%. Suppressing bad also ended
  // its subscription, so two are unsubscribed.
  expect(body).toMatchObject({
    total: 1,
    metrics: {
      total: 5,
      subscribers: 2,
      accounts: 2,
      both: 1,
      overlap_pct: 33,
      resend_total: 4,
      resend_unsubscribed: 2,
      suppressed: 1,
    },
  })
})

test('a suppressed address gets no e-mail any more, not even once its account is gone', async () => {
  const { backend, as, call, find, act, subscribe } = await openContacts()
  await as('jo')
  await as('kim', { isOperator: true })
  // Sam is an operator too, so this code shows that the check for one's own address comes first.
  expect((await act('suppress', await find('sam'))).code).toBe('SELF_SUPPRESS_BLOCKED')
  expect((await act('suppress', await find('kim'))).code).toBe('ADMIN_SUPPRESS_BLOCKED')
  const jo = await find('jo')
  expect(
    (await act('unsubscribe', { ...jo, action_token: `${jo?.action_token}x` } as EmailContactRow)).code,
  ).toBe('INVALID_INPUT')
  // The token in jo was issued just before and lasts 15 minutes, so it is over at this moment.
  await call('POST', '/__test/clock', { now: new Date(Date.now() + 15 * 60_000).toISOString() })
  expect((await act('suppress', jo)).code).toBe('TOKEN_EXPIRED')
  // A new look-up brings a new token.
  await act('suppress', await find('jo'))
  backend.personalData.forget('jo')

  const before = (await call('GET', '/__test/outbox')).body.length
  // Neither the capital letter nor the deleted account may lift the suppression.
  await subscribe('Jo@example.com')
  expect((await call('GET', '/__test/outbox')).body).toHaveLength(before)
})

test('anyone who waits for an e-mail to a suppressed address hears that none comes, and so does the operator', async () => {
  const { as, sam, find, act } = await openContacts()
  // The address has to be unconfirmed, or there would be nothing to verify.
  const jo = await as('jo', { confirmedAt: null })
  await act('suppress', await find('jo'))
  const answers = [
    await jo('POST', '/api/auth/send-email-verification', {}),
    await sam('POST', '/api/admin/users/jo/reset-password'),
  ]
  expect(answers.map(({ body }) => body.code)).toEqual(Array(2).fill('EMAIL_SUPPRESSED'))
})

test('a spreadsheet runs nothing of what the export holds', async () => {
  const { app, backend, subscribe } = await openContacts()
  await subscribe('=1+1@example.ca')
  await subscribe('ann@example.ca')
  const headers = { Authorization: `Bearer ${await tokenFor(backend.signIn, 'sam')}` }
  // The search for 1 leaves ann out, so one row is expected below the heading.
  const answer = await app.request('/api/admin/emails/export.csv?cohort=subscriber_only&q=1', { headers })
  // Reading the answer with text() drops the byte-order mark, so the first line begins with the
  // heading itself.
  expect((await answer.text()).split('\r\n')).toEqual([
    expect.stringMatching(/^email,cohort,/),
    expect.stringMatching(/^'=1\+1@example.ca,subscriber_only,subscribed,/),
  ])
})
