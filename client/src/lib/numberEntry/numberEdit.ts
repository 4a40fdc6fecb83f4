import { type Language, localeOf } from '../language'
import { normalizePastedNumber, UNSIGNED_DECIMAL_RE } from './normalizePastedNumber'

const SIGNED_DECIMAL_RE = /^-?(?=.*\d)\d*\.?\d*$/
const DECIMAL_MARKS = { en: '.', fr: ',' } as const

/**
 * Whether the person typed the character. Spaces, and commas in English, only group the digits: the field adds them.
 */
const isSignificant = (character: string, language: Language) =>
  !/\s/.test(character) && (language === 'fr' || character !== ',')

const countSignificant = (text: string, language: Language) =>
  Array.from(text).filter((character) => isSignificant(character, language)).length

/** What changed between two texts, as one continuous piece. */
export function diffTextEdit(before: string, after: string) {
  const shorter = Math.min(before.length, after.length)
  let start = 0
  while (start < shorter && before[start] === after[start]) start++
  let end = 0
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end++
  return {
    start,
    removed: before.slice(start, before.length - end),
    inserted: after.slice(start, after.length - end),
  }
}

export interface TextRange {
  start: number
  end: number
}

/**
 * What an edit replaced. The selection tells it most reliably: from the texts alone, "1,500" pasted over "1" looks like
 * ",500" added after it. A deletion can remove more than the selection, so it is found by comparing the texts.
 */
function findEdit(before: string, after: string, selected: TextRange | undefined) {
  if (selected) {
    const { start, end } = selected
    const insertedEnd = after.length - before.length + end
    const [head, tail] = [before.slice(0, start), before.slice(end)]
    if (insertedEnd >= start && after.startsWith(head) && after.endsWith(tail)) {
      return { start, removed: before.slice(start, end), inserted: after.slice(start, insertedEnd) }
    }
  }
  return diffTextEdit(before, after)
}

/** The canonical characters that an insertion stands for; nothing when it is refused. */
function readInsertion(inserted: string, language: Language, allowNegative: boolean): string | undefined {
  if (inserted === '') return ''
  if (allowNegative && inserted === '-') return '-'
  if (/^[\d\s]+$/.test(inserted)) return inserted.replace(/\s/g, '')
  if (inserted === '.') return '.'
  if (inserted === ',') return language === 'fr' ? '.' : ''
  if (allowNegative && inserted.startsWith('-')) {
    const rest = normalizePastedNumber(inserted.slice(1), language)
    return rest ? `-${rest}` : undefined
  }
  return normalizePastedNumber(inserted, language)
}

/** A piece of shown text without its grouping, and with a dot for the decimals. */
const unformat = (shown: string, language: Language) => {
  const text = shown.replace(/\s/g, '')
  return language === 'fr' ? text.replaceAll(',', '.') : text.replaceAll(',', '')
}

interface NumberEdit {
  canonical: string
  /** Significant characters before the caret. */
  rawBefore: number
}

/** A person's edit of a grouped number as a canonical one; nothing when it wouldn't be a number any more. */
export function applyNumberEdit(
  shownBefore: string,
  shownAfter: string,
  caret: number,
  language: Language,
  allowNegative: boolean,
  selectedBefore?: TextRange,
): NumberEdit | undefined {
  const { start, removed, inserted } = findEdit(shownBefore, shownAfter, selectedBefore)
  const insertion = readInsertion(inserted, language, allowNegative)
  if (insertion === undefined) return undefined
  const before = unformat(shownBefore.slice(0, start), language)
  const after = unformat(shownBefore.slice(start + removed.length), language)
  const canonical = before + insertion + after
  const isNumber = (allowNegative ? SIGNED_DECIMAL_RE : UNSIGNED_DECIMAL_RE).test(canonical)
  const isUnfinished = canonical === '' || canonical === '.' || (allowNegative && /^-\.?$/.test(canonical))
  if (!isNumber && !isUnfinished) return undefined

  const inInsertion =
    caret >= start + inserted.length
      ? insertion.length
      : countSignificant(shownAfter.slice(start, Math.max(start, caret)), language)
  const rawBefore = countSignificant(shownAfter.slice(0, Math.min(start, caret)), language) + inInsertion
  return canonical.startsWith('.')
    ? { canonical: `0${canonical}`, rawBefore: rawBefore > 0 ? rawBefore + 1 : 0 }
    : { canonical, rawBefore }
}

/** The caret's place in a shown text, after that many significant characters. */
export function caretFromRawCount(shown: string, rawCount: number, language: Language): number {
  let passed = 0
  for (let i = 0; i < shown.length; i++) {
    if (passed === rawCount) return i
    if (isSignificant(shown[i] ?? '', language)) passed++
  }
  return shown.length
}

/** A rate that is copied from elsewhere can bring its percent sign along: "5 %". */
const AROUND_PLAIN_NUMBER = /[\s%]/g

export const caretInPlainNumber = (text: string, caret: number) =>
  text.slice(0, caret).replace(AROUND_PLAIN_NUMBER, '').length

const groupers = new Map<Language, Intl.NumberFormat>()

function groupWhole(digits: string, language: Language): string {
  let formatter = groupers.get(language)
  if (!formatter) {
    formatter = new Intl.NumberFormat(localeOf(language), { maximumFractionDigits: 0 })
    groupers.set(language, formatter)
  }
  // As a `BigInt`, since a long number would lose its last digits as a floating-point one.
  return formatter.format(BigInt(digits || '0'))
}

/** A canonical number as people write it: grouped, with their decimal mark, and with the decimals as they were typed. */
export function groupDigits(canonical: string, language: Language): string {
  const parts = /^(-?)(\d*)(?:(\.)(\d*))?$/.exec(canonical)
  if (!parts || canonical === '' || canonical === '-') return canonical
  const [, minus = '', whole = '', point, decimals = ''] = parts
  return minus + groupWhole(whole, language) + (point ? DECIMAL_MARKS[language] + decimals : '')
}

export const localizeDecimalPoint = (canonical: string, language: Language) =>
  language === 'fr' ? canonical.replace('.', ',') : canonical

/** For fields without grouping, where a comma is always the decimal mark. */
export function cleanPlainNumberText(text: string, { allowNegative = false } = {}): string | undefined {
  const clean = text.replace(AROUND_PLAIN_NUMBER, '').replaceAll(',', '.')
  const isUnfinished = clean === '' || clean === '.' || (allowNegative && /^-\.?$/.test(clean))
  return isUnfinished || (allowNegative ? SIGNED_DECIMAL_RE : UNSIGNED_DECIMAL_RE).test(clean)
    ? clean
    : undefined
}
