import { expect, test } from 'vitest'
import { testBackend } from './testBackend'

test.each([
  ['a test', 'http://localhost:4100', undefined, 200],
  ['a page of the application', 'http://127.0.0.1:4100', 'http://127.0.0.1:4100', 200],
  ['a page from elsewhere', 'http://127.0.0.1:4100', 'https://elsewhere.example', 403],
  ['another program on this machine', 'http://127.0.0.1:4100', 'http://127.0.0.1:3000', 403],
  ['a foreign name for this machine', 'http://elsewhere.example', 'http://elsewhere.example', 403],
])('%s that steers the backend', async (_sender, address, origin, status) => {
  const { app } = testBackend()
  const headers: HeadersInit = origin ? { Origin: origin } : {}
  const answer = await app.request(`${address}/__test/reset`, { method: 'POST', headers })
  expect(answer.status).toBe(status)
})
