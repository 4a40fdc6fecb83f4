import { expect, test } from 'vitest'
import { colorIndexOf } from './colors'

test('a category keeps its colour, however it is written, also if it isn’t in the list', () => {
  const colors = ['Technology', 'Consumer_Cyclical', 'consumercyclical', 'x', 'X.'].map((key) =>
    colorIndexOf('sector', key),
  )
  expect(colors).toEqual([0, 3, 3, 142, 142])
  expect(colorIndexOf('country', 'United States')).toBe(1)
})
