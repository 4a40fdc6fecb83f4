// What people type and paste as an amount: "1,234.56", "1 234,56", "$1,500", "1.500.000", "١٥٠٠". A text that isn't
// clearly one number is refused: an amount that is silently a hundred times too large would be the worst outcome.
import type { Language } from '../language'

/** Digits with at most one dot; either side of it may be empty. */
export const UNSIGNED_DECIMAL_RE = /^(?=.*\d)\d*\.?\d*$/

const CURRENCY_SYMBOLS_RE = /[$€£¢]/g

const canonicalOrNothing = (text: string) => (UNSIGNED_DECIMAL_RE.test(text) ? text : undefined)

const count = (text: string, mark: string) => text.split(mark).length - 1

/** In a text with both marks, the last one separates the decimals. */
function readBothMarks(text: string): string | undefined {
  const [decimal, grouping] = text.lastIndexOf('.') > text.lastIndexOf(',') ? ['.', ','] : [',', '.']
  if (count(text, decimal as string) > 1) return undefined
  return canonicalOrNothing(text.replaceAll(grouping as string, '').replace(decimal as string, '.'))
}

/** A single comma groups thousands only in English, and only before exactly three digits: 1,500 but not 0,500. */
function readOneComma(text: string, language: Language): string | undefined {
  const parts = /^(\d*),(\d+)$/.exec(text)
  // The comma comes from the sentence around the number: "500,".
  if (!parts) return /^\d+,$/.test(text) ? text.slice(0, -1) : undefined
  const [, whole = '', rest = ''] = parts
  const isGrouping = language === 'en' && rest.length === 3 && whole !== '' && whole !== '0'
  return isGrouping ? whole + rest : `${whole}.${rest}`
}

function readAscii(text: string, language: Language): string | undefined {
  if (/^\d+$/.test(text)) return text
  const [commas, dots] = [count(text, ','), count(text, '.')]
  if (commas > 0 && dots > 0) return readBothMarks(text)
  if (commas > 1) return /^[\d,]+$/.test(text) ? text.replaceAll(',', '') : undefined
  if (dots > 1) return /^\d{1,3}(\.\d{3})+$/.test(text) ? text.replaceAll('.', '') : undefined
  if (commas === 1) return readOneComma(text, language)
  return /^\d*\.\d+$|^\d+\.$/.test(text) ? text : undefined
}

/** The value of a digit of any script: each has its ten side by side, from zero on. */
function asciiDigit(digit: string): string {
  const code = digit.codePointAt(0) ?? 0
  let value = 0
  while (value < 9 && /\p{Nd}/u.test(String.fromCodePoint(code - value - 1))) value++
  return String(value)
}

/**
 * Digits of other scripts, full-width characters, Arabic marks, invisible characters and a plus sign. Only those: the
 * mark of a footnote, as in "500¹", must not become a digit.
 */
const toAscii = (text: string) =>
  text
    .replace(/[\p{Nd}\uff01-\uff5e]/gu, (character) => character.normalize('NFKC'))
    .replace(/\p{Cf}/gu, '')
    .replace(/[^\d\P{Nd}]/gu, asciiDigit)
    .replace(/\u066b/g, '.')
    .replace(/\u066c/g, '')
    .replace(/^\+/, '')

/**
 * The canonical number (digits and at most one dot) that a text stands for; "" for blanks and currency signs alone,
 * nothing for a text that is no number of at least 0.
 */
export function normalizePastedNumber(pasted: string, language: Language): string | undefined {
  const text = pasted.replace(/\s/g, '').replace(CURRENCY_SYMBOLS_RE, '')
  if (text === '') return ''
  return readAscii(text, language) ?? readAscii(toAscii(text), language)
}
