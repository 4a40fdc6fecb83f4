import { expect, test } from 'vitest'
import { normalizePastedNumber } from './normalizePastedNumber'
import { applyNumberEdit, caretFromRawCount, cleanPlainNumberText, groupDigits } from './numberEdit'

/** Each row: the pasted text, then how it is read in English and in French. */
test.each([
  ['1234.5', '1234.5', '1234.5'],
  ['1,234.56', '1234.56', '1234.56'],
  ['1 234,56', '1234.56', '1234.56'],
  ['1\u00a0234,56', '1234.56', '1234.56'],
  ['1\u202f234,56\u00a0$', '1234.56', '1234.56'],
  ['1.500,25', '1500.25', '1500.25'],
  ['123,45', '123.45', '123.45'],
  [',5', '.5', '.5'],
  ['0,500', '0.500', '0.500'],
  ['1,500', '1500', '1.500'],
  ['$1,500', '1500', '1.500'],
  ['1 500 $', '1500', '1500'],
  ['1,500,000', '1500000', '1500000'],
  ['1.500.000', '1500000', '1500000'],
  ['+500', '500', '500'],
  ['١٥٠٠', '1500', '1500'],
  ['１５００．５', '1500.5', '1500.5'],
  ['१२', '12', '12'],
  [' $ ', '', ''],
  ['12.34.5', undefined, undefined],
  ['1,2,3.4.5', undefined, undefined],
  ['(500)', undefined, undefined],
  ['500-', undefined, undefined],
  ['500,', '500', '500'],
  ['500¹', undefined, undefined],
  ['-500', undefined, undefined],
  ['1e5', undefined, undefined],
  ['12abc', undefined, undefined],
  ['.', undefined, undefined],
])('%j pasted is %s, in French %s', (text, english, french) => {
  expect([normalizePastedNumber(text, 'en'), normalizePastedNumber(text, 'fr')]).toEqual([english, french])
})

/** Types into a field with "|" as the caret, and answers the field with its caret. */
function type(field: string, text: string, language: 'en' | 'fr' = 'en', allowNegative = false): string {
  const caret = field.indexOf('|')
  const before = field.replace('|', '')
  const erased = text === 'Backspace' ? 1 : 0
  const typed = erased ? '' : text
  const after = before.slice(0, caret - erased) + typed + before.slice(caret)
  const edit = applyNumberEdit(before, after, caret - erased + typed.length, language, allowNegative)
  if (!edit) return field
  const shown = groupDigits(edit.canonical, language)
  const place = caretFromRawCount(shown, edit.rawBefore, language)
  return `${shown.slice(0, place)}|${shown.slice(place)}`.replace(/\s/g, ' ')
}

test.each([
  ['1,500|', '0', '15,000|'],
  ['1,500|', 'Backspace', '150|'],
  ['1,|500', 'Backspace', '1|,500'],
  ['1|,500', '2', '12|,500'],
  ['|', '.', '0.|'],
  ['0.5|', '.', '0.5|'],
  ['12|', ',', '12|'],
  ['|', '-', '|'],
  ['|', '1,234.56', '1,234.56|'],
])('English: %s and %s gives %s', (field, text, result) => expect(type(field, text)).toBe(result))

/** From the texts alone, "1,500" pasted over "1" looks like ",500" added after it. */
test.each([
  ['0', '1,500', '1500'],
  ['1', '1,500', '1500'],
  ['15', '15,000', '15000'],
  ['500', '1,500', '1500'],
  ['1,500', '', ''],
])('%s selected whole and replaced by %j', (before, after, canonical) => {
  const selected = { start: 0, end: before.length }
  expect(applyNumberEdit(before, after, after.length, 'en', false, selected)?.canonical).toBe(canonical)
})

test('French: a comma separates the decimals, and spaces group', () => {
  expect([type('12|', ',', 'fr'), type('1 500|', '0', 'fr')]).toEqual(['12,|', '15 000|'])
})

test('a minus only where negatives are allowed, and only in front', () => {
  expect([type('|', '-', 'en', true), type('|', '-12', 'en', true), type('5|', '-', 'en', true)]).toEqual([
    '-|',
    '-12|',
    '5|',
  ])
})

test('every digit that was typed is shown', () => {
  expect(
    ['007', '.5', '1500.', '1.50', '-', '12345678901234567890'].map((text) => groupDigits(text, 'en')),
  ).toEqual(['7', '0.5', '1,500.', '1.50', '-', '12,345,678,901,234,567,890'])
})

test('fields without grouping', () => {
  expect(['1,5', ' 2 ', '5,25\u00a0%', '-3', 'x', ''].map((text) => cleanPlainNumberText(text))).toEqual([
    '1.5',
    '2',
    '5.25',
    undefined,
    undefined,
    '',
  ])
  expect(cleanPlainNumberText('-3', { allowNegative: true })).toBe('-3')
})
