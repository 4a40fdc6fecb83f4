import { expect, test, vi } from 'vitest'
import type { ApiError } from '../../services/backend/apiResult'
import { fakeBackend } from '../../services/backend/fakeBackend'

const backend = await fakeBackend(vi.stubEnv)
const { AdminApiError, adminErrorMessage, adminFetch } = await import('./callAdmin')

test('a value in a path can’t lead to another address', async () => {
  const cases = [
    ['tool:mortgage', 'tool%3Amortgage'],
    ['a b/../c?d', 'a%20b%2F..%2Fc%3Fd'],
  ] as const
  for (const [key, sent] of cases) {
    await adminFetch('DELETE /admin/feature-groups/:key', { key })
    expect(backend.requests.at(-1)?.path).toBe(`/api/admin/feature-groups/${sent}`)
  }
  await adminFetch('GET /admin/users', { query: { search: 'jean roy', cursor: undefined } })
  expect(backend.requests.at(-1)?.path).toBe('/api/admin/users?search=jean+roy')
})

test('an operator reads the full error, or only the reason if they can do something about it', async () => {
  backend.answer = { status: 403, body: { error: 'Not you' } }
  const failure = await adminFetch('GET /admin/alerts/active').catch((error: unknown) => error)
  expect(String(failure)).toContain('[403] GET /admin/alerts/active: Not you')
  expect(adminErrorMessage(failure, 'Failed')).toBe('This action requires elevated permissions.')

  const other = (status: number, code: string) =>
    new AdminApiError({ status, code, message: 'Told', devMessage: '', retryable: false } satisfies ApiError)
  const cases: [unknown, string][] = [
    [other(404, 'NOT_FOUND'), 'Told'],
    [other(400, 'UNKNOWN'), 'Failed'],
    [other(500, 'BROKEN'), 'Failed'],
    [other(0, 'NETWORK_ERROR'), 'Failed'],
    [new Error('Told'), 'Failed'],
  ]
  for (const [error, told] of cases) expect(adminErrorMessage(error, 'Failed')).toBe(told)
})
