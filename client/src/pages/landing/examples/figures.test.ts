import { expect, test } from 'vitest'
import { EXAMPLE_FIGURES } from './figures'

test('what the examples come to in 2026', () => {
  expect(EXAMPLE_FIGURES).toEqual({ mortgage: 2_313, fire: 50, debt: 19, payroll: 4_015 })
})
