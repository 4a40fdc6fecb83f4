import { expect, test } from 'vitest'
import { EXAMPLE_FIGURES } from './figures'

test('what the examples come to', () => {
  expect(EXAMPLE_FIGURES).toMatchInlineSnapshot(`
    {
      "debt": 19,
      "fire": 50,
      "mortgage": 2313,
      "payroll": 4015,
    }
  `)
})
