import { expect, test } from 'vitest'
import { moveItem } from './moveItem'

test.each([
  ['forward', 0, 2, 'bca'],
  ['back', 2, 0, 'cab'],
  ['from nowhere', -1, 0, 'abc'],
  ['to nowhere', 0, 3, 'abc'],
])('an item goes %s', (_way, from, to, after) => {
  expect(moveItem(['a', 'b', 'c'], from, to).join('')).toBe(after)
})
