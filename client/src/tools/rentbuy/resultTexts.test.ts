import { expect, test } from 'vitest'
import { RESULT_TEXTS } from './resultTexts'

test('a line can’t end between a minus sign and its dollar sign', () => {
  // Browsers may break a line there, unless the invisible word joiner (U+2060) stands between them.
  expect(RESULT_TEXTS.en.beforeTax('$5', '$3')).toMatch(/−\u2060\$3$/)
})
