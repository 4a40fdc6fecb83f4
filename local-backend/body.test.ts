/*
 * Checks which fields `checkFields` lets through and how it words a refusal, using a required
 * text, a number that may be null and a text that may be missing.
 */
import { expect, test } from 'vitest'
import { checkFields } from './body'

const FIELDS = { name: ['text'], rating: ['number', 'null'], 'note?': ['text'] } as const

test('a route gets the fields that it names, and nothing else that was sent', () => {
  const sent = { name: 'Ada', rating: null, isOperator: true }
  expect(checkFields(sent, FIELDS)).toEqual({ name: 'Ada', rating: null })
  expect(checkFields({ ...sent, rating: 4, note: '' }, FIELDS)).toEqual({ name: 'Ada', rating: 4, note: '' })
})

// `JSON.parse` turns 1e999 into Infinity, which is treated like a missing value, so the required
// rating is refused.
test.each([
  ['one that is missing', { name: 'Ada' }, 'rating must be number or null.'],
  ['one of another kind', { name: ['Ada'], rating: 1 }, 'name must be text.'],
  ['one that may be absent, but not null', { name: 'Ada', rating: 1, note: null }, 'note must be text.'],
  ['a number beyond all numbers', JSON.parse('{"name":"Ada","rating":1e999}'), 'rating must be'],
])('a field is refused: %s', (_, record, reason) => {
  expect(() => checkFields(record, FIELDS)).toThrow(reason)
})
