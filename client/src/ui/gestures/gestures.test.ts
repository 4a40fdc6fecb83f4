import { expect, test } from 'vitest'
import { swipeAxis } from './swipeAxis'
import { pullDistanceFor } from './usePullToRefresh'

test.each([
  [9, 0, null],
  [-12, 3, 'horizontal'],
  [3, 12, 'vertical'],
  [20, 20, null],
  [20, 11, 'horizontal'],
])('a movement of %d, %d goes %s', (dx, dy, axis) => expect(swipeAxis(dx, dy)).toBe(axis))

test('a pull follows the finger, then resists, then stops', () => {
  expect([50, 130, 180, 400].map((travel) => pullDistanceFor(travel, 80, 120))).toEqual([50, 100, 120, 120])
})
