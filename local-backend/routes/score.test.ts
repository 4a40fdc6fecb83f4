/*
 * Posts variants of one valid entry to the score log and checks only the status. Each case
 * overrides some fields of ENTRY, so an empty change sends the entry as it is.
 */
import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'

const ENTRY = { weakest_vital: 'debt', composite_score: 57, suggested_slugs: ['rrsp-vs-tfsa-vs-fhsa'] }

test.each([
  ['an entry', {}, 200],
  ['one without a weakest vital', { weakest_vital: null, suggested_slugs: [] }, 200],
  ['an unknown vital', { weakest_vital: 'luck' }, 400],
  ['a score beyond the scale', { composite_score: 101 }, 400],
  ['a guide that is none', { suggested_slugs: ['get-rich'] }, 400],
])('%s of the score log', async (_, change, status) => {
  const { call } = testBackend()
  expect((await call('POST', '/api/score/log', { ...ENTRY, ...change })).status).toBe(status)
})
