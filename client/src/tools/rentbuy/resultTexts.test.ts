import { expect, test } from 'vitest'
import { formatCurrency } from '../../lib/format'
import { RESULT_TEXTS } from './resultTexts'

test('the tax has the same minus sign as every other amount', () => {
  // A browser may also end a line after the longer one, "−", and leave it there without its amount.
  expect(RESULT_TEXTS.en.beforeTax('$5', '$3')).toContain(formatCurrency(-3, 'en'))
})
