/*
 * Tests the backend as a whole, by sending requests as a guest through `call` or as a signed-in
 * person through the function that `as` returns. Each test makes its own backend, so no test
 * depends on what another one stored or on their order. They cover the shape of refusals, input of
 * the wrong type, the decoding of paths, repeated writes, ended sessions and the settings for
 * guests and test controls.
 */
import { expect, test } from 'vitest'
import { temporaryFolder, testBackend } from './testBackend'

const COLUMNS = '/api/sync/columns'

test('a refusal names its reason, and how long to wait', async () => {
  const { call, as } = testBackend()
  const ann = await as('ann')
  // All these requests start while the list is being built, before the first answer is awaited, so
  // none may rely on the effect of another. The column name of 3,000,000 characters exceeds the
  // general limit of 2,097,152 bytes, and is refused with 400 like other bad input.
  for (const [answer, status, code] of [
    [call('GET', '/api/quote/NOPE'), 404, 'NO_QUOTE'],
    [call('GET', '/api/nowhere'), 404, 'NOT_FOUND'],
    [call('GET', '/api/sync/boot'), 401, 'AUTH_REQUIRED'],
    [call('POST', '/api/quotes', { tickers: ['RY.TO'] }), 401, 'AUTH_REQUIRED'],
    [call('GET', '/api/sync/boot', undefined, { Authorization: 'Bearer a.b.c' }), 401, 'AUTH_REQUIRED'],
    [ann('POST', COLUMNS, 'not JSON'), 400, 'INVALID_INPUT'],
    [ann('POST', COLUMNS, ['a list']), 400, 'INVALID_INPUT'],
    [ann('POST', COLUMNS, { column_order: 'price' }), 400, 'INVALID_INPUT'],
    [ann('POST', COLUMNS, { column_order: ['x'.repeat(3e6)] }), 400, 'INVALID_INPUT'],
    [ann('POST', '/api/quotes', { tickers: [7] }), 400, 'INVALID_INPUT'],
  ] as const) {
    const { status: found, body } = await answer
    expect([found, body.code]).toEqual([status, code])
    expect(Object.keys(body)).toContain('error')
  }

  // The body gives the wait in milliseconds, the header in whole seconds: 60,000 and 60.
  const busy = await call('GET', '/api/etf/mer/TDB909.TO')
  expect([busy.status, busy.body.retry_after_ms, busy.headers.get('Retry-After')]).toEqual([
    429,
    60_000,
    '60',
  ])
  // Without this, a script on a page from another origin couldn't read `Retry-After`.
  expect(busy.headers.get('Access-Control-Expose-Headers')).toBe('Retry-After')
  expect(busy.headers.get('X-Content-Type-Options')).toBe('nosniff')
  // With `refusal=body` the answer itself has status 200, and the real status moves into the body.
  const asBody = await call('GET', '/api/quote/NOPE?refusal=body')
  expect(asBody).toMatchObject({ status: 200, body: { refused: true, status: 404, code: 'NO_QUOTE' } })
})

// Made into a text, this breaks down.
const ODD = { toString: 'x' }
// Stored, this breaks down.
const DEEP = '{"a":'.repeat(1e5) + 0 + '}'.repeat(1e5)

// Each of these must be refused as bad input. An error that isn't a `Refusal` would be answered
// with 500, so a 400 shows that the value was checked before it was used.
test.each([
  ['/api/newsletter/confirm', { token: ODD }],
  ['/api/newsletter/unsubscribe', { token: ODD }],
  ['/api/auth/verify-email', { token: ODD }],
  ['/api/admin/unconfirmed-users/cleanup', { olderThanDays: ODD, confirm: true }],
  ['/auth/v1/signup', `{"email": "jo@example.com", "password": "Maple-syrup-1", "data": ${DEEP}}`],
  ['/auth/v1/verify', { token_hash: ODD, type: 'signup' }],
  ['/auth/v1/token?grant_type=password', { email: ODD, password: 'x' }],
  ['/auth/v1/token?grant_type=refresh_token', { refresh_token: ODD }],
  ['/auth/v1/token?grant_type=pkce', { auth_code: 'x', code_verifier: ODD }],
  ['/auth/v1/authorize', 'a form without a boundary', 'multipart/form-data'],
  ['/auth/v1/authorize/code', 'a form without a boundary', 'multipart/form-data'],
])('%s refuses what is of the wrong type', async (path, body, type = 'application/json') => {
  // Sam is an operator so that the request to the admin path gets as far as the check of its
  // fields.
  const sam = await testBackend().as('sam', { isOperator: true })
  expect((await sam('POST', path, body, { 'Content-Type': type })).status).toBe(400)
})

test('a path is decoded once', async () => {
  const { call } = testBackend()
  // `%2E` is a dot, so this finds the ticker. `%252E` becomes the text `%2E` after one decoding
  // and finds nothing; a second decoding would find the ticker again. An encoded slash or question
  // mark stays part of the ticker, so the route is still found and only the quote is missing.
  expect((await call('GET', '/api/search/ry%2Eto')).body[0].symbol).toBe('RY.TO')
  expect((await call('GET', '/api/search/ry%252Eto')).body).toEqual([])
  expect((await call('GET', '/api/quote/RY%2FTO%3Fx')).body.code).toBe('NO_QUOTE')
})

test('a write sent twice under one key is done once for each person', async () => {
  const { call, as } = testBackend()
  const [ann, bob] = [await as('ann'), await as('bob')]
  const key = { 'Idempotency-Key': 'one-and-the-same' }
  const ask = async (person: typeof ann) => (await person('POST', '/api/widget/token', {}, key)).body.token
  // Both requests are under way before either is answered, so the second can't simply find a
  // finished answer. A third one, sent afterwards, must get the same token too.
  const [first, atOnce] = await Promise.all([ask(ann), ask(ann)])
  expect([atOnce, await ask(ann)]).toEqual([first, first])
  expect(await ask(bob)).not.toBe(first)
  // The same person, with a newer token.
  expect(await ask(await as('ann'))).toBe(first)

  // A request that was refused only for now may be repeated with the same key.
  await call('POST', '/__test/answers', { path: '/sync/columns', method: 'POST', status: 503, times: 1 })
  // The prepared 503 is used up by the first request. That the second succeeds with the same key
  // shows that the 503 was not kept as the answer for it.
  expect((await ann('POST', COLUMNS, {}, key)).status).toBe(503)
  expect((await ann('POST', COLUMNS, {}, key)).status).toBe(200)
})

test('a session that was ended elsewhere is told so, also after a restart', async () => {
  const dataFolder = temporaryFolder()
  const { call } = testBackend({ dataFolder })
  const { token } = (await call('POST', '/__test/token', { sub: 'ann', session_id: 'phone' })).body
  const headers = { Authorization: `Bearer ${token}` }
  expect((await call('GET', '/api/sync/boot', undefined, headers)).status).toBe(200)
  await call('POST', '/__test/revoke', { session_id: 'phone' })
  // The second backend opens the same folder, so it knows of the ended session only from what was
  // stored. It must also still recognise the token, since otherwise the code would be
  // AUTH_REQUIRED.
  for (const backend of [{ call }, testBackend({ dataFolder })]) {
    expect(await backend.call('GET', '/api/sync/boot', undefined, headers)).toMatchObject({
      status: 401,
      body: { code: 'SESSION_REVOKED' },
    })
  }
})

test('guests get prices unless a setting refuses them, and no test controls', async () => {
  const { call, as } = testBackend({ guestQuotes: false, testControls: false })
  expect((await call('GET', '/api/quote/RY.TO')).body.code).toBe('AUTH_REQUIRED')
  expect((await (await as('ann'))('GET', '/api/quote/RY.TO')).status).toBe(200)
  // The setting closes the prices to guests, but not every endpoint.
  expect((await call('GET', '/api/ping')).status).toBe(200)
  expect((await testBackend().call('GET', '/api/quote/RY.TO')).status).toBe(200)
  const { app } = testBackend({ testControls: false })
  expect((await app.request('/__test/requests')).status).toBe(404)
})
