import { expect, test } from 'vitest'
import { gapOf, itemBox, makeRoom, targetIndex } from './itemBoxes'

test('a dragged item takes the place of a neighbour once it has passed its centre, and gives it back when it returns', () => {
  const boxes = [0, 50, 100].map((top) => itemBox({ top, left: 0, width: 9, height: 40 }, 'y', 0))
  expect(gapOf(boxes)).toBe(10)
  expect([49, 51, 101, 500].map((delta) => targetIndex(boxes, 0, delta))).toEqual([0, 1, 2, 2])
  expect(targetIndex(boxes, 2, -51)).toBe(1)
  expect([0, 1, 2].map((i) => makeRoom(i, 0, 1, 50))).toEqual([0, -50, 0])
  expect([0, 1, 2].map((i) => makeRoom(i, 2, 0, 50))).toEqual([50, 50, 0])
})
