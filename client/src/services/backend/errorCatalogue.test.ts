import { expect, it } from 'vitest'
import { codeForStatus, errorMessage } from './errorCatalogue'
import { waitFor } from './retryPolicy'

it('chooses the wording for the screen that shows a failure, and never shows only a code', () => {
  expect(errorMessage('NOT_FOUND', 'en', 'live_price')).toBe(
    "Couldn't find that ticker — double-check the symbol.",
  )
  expect(errorMessage('RATE_LIMITED', 'en', 'live_price')).toBe(errorMessage('RATE_LIMITED', 'en'))
  for (const code of ['NO_SUCH_CODE', 'constructor', '', undefined]) {
    expect(errorMessage(code, 'fr', 'admin')).toBe('Quelque chose a mal tourné. Veuillez réessayer.')
  }
})

it('finds the code for a status that came without one', () => {
  const codes = [401, 403, 404, 405, 422, 429, 500, 501, 502, 503, 504].map(codeForStatus)
  expect(codes).toEqual([
    'AUTH_REQUIRED',
    'FORBIDDEN',
    'NOT_FOUND',
    'INVALID_INPUT',
    'INVALID_INPUT',
    'RATE_LIMITED',
    'UNKNOWN',
    'UNKNOWN',
    'UPSTREAM_ERROR',
    'SERVICE_UNAVAILABLE',
    'UPSTREAM_ERROR',
  ])
})

it.each([
  ['the first retry', { status: 503 }, 0, 0.5, 2000],
  ['the last retry, at its earliest', { status: 503 }, 2, 0, 25_600],
  ['as long as the server asked, and a little more', { status: 429, retryAfterMs: 60_000 }, 0, 0.5, 66_000],
  ['never more than half an hour', { status: 429, retryAfterMs: 86_400_000 }, 0, 0, 1_800_000],
  ['a server that asks for nothing', { status: 429, retryAfterMs: 0 }, 1, 0.5, 8000],
  ['no fourth try', { status: 503 }, 3, 0.5, null],
  ['no half try', { status: 503 }, 1.5, 0.5, null],
])('waits before a retry: %s', (_situation, error, attempt, random, delayMs) => {
  expect(waitFor(error, attempt, () => random)).toBe(delayMs)
})
