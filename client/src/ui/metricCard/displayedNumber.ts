// Reads figures back from their text on the screen, to know whether one rose, and to find a shorter form of it.
import { formatCompactCurrency } from '../../lib/compactCurrency'
import type { Language } from '../../lib/language'

const NUMBERS = {
  en: String.raw`\d{1,3}(?:,\d{3})+(?:\.\d+)?|\d+(?:\.\d+)?`,
  fr: String.raw`\d{1,3}(?: \d{3})+(?:,\d+)?|\d+(?:,\d+)?`,
}

const MAGNITUDES: Record<string, number> = { k: 1e3, K: 1e3, M: 1e6, B: 1e9, G: 1e9 }

/** Replaces all kinds of spaces and minus signs by the plain ones. The length of the text stays the same. */
const normalize = (text: string) => text.replace(/[\u00a0\u202f\u2009]/g, ' ').replace(/\u2212/g, '-')

const readDigits = (digits: string, language: Language) =>
  Number(language === 'fr' ? digits.replace(/ /g, '').replace(',', '.') : digits.replace(/,/g, ''))

/** The number in a text; null when there is none, or more than one. */
export function parseDisplayedNumber(shown: string, language: Language): number | null {
  const text = normalize(shown)
  const found = [...text.matchAll(new RegExp(`(${NUMBERS[language]})(?: ?([kKMBG])(?![\\p{L}]))?`, 'gu'))]
  const [only] = found
  if (!only || found.length > 1) return null
  const value = readDigits(only[1] ?? '', language) * (MAGNITUDES[only[2] ?? ''] ?? 1)
  const isNegative = /-[\s$€£]*$/.test(text.slice(0, only.index))
  if (!Number.isFinite(value)) return null
  return isNegative ? -value : value
}

/** 1 when the figure rose, -1 when it fell, 0 when it stayed the same or can't be read. */
export function compareDisplayedValues(before: string, after: string, language: Language): 1 | -1 | 0 {
  const [from, to] = [before, after].map((text) => parseDisplayedNumber(text, language))
  if (from == null || to == null || from === to) return 0
  return to > from ? 1 : -1
}

const PER_UNIT = String.raw`( ?/ ?[^\d\s$]+)?`
const MONEY = {
  en: new RegExp(String.raw`^([+-]?)\$(${NUMBERS.en})${PER_UNIT}$`),
  fr: new RegExp(String.raw`^([+-]?)(${NUMBERS.fr})( ?)\$${PER_UNIT}$`),
}

/** A whole amount, with the same separator between its digits as in the given text. */
function regroup(amount: number, given: string, language: Language): string {
  const separator = language === 'en' ? ',' : (/\d(\D)\d{3}/.exec(given)?.[1] ?? '\u00a0')
  return String(Math.round(amount)).replace(/\B(?=(\d{3})+$)/g, separator)
}

/**
 * The given text, then shorter and shorter forms of its amount. Texts without an amount of money have no other form.
 */
export function valueTextCandidates(shown: string, language: Language): string[] {
  const text = normalize(shown)
  const money = MONEY[language].exec(text)
  const digits = money?.[2]
  if (!money || !digits) return [shown]
  const amount = readDigits(digits, language)
  if (!Number.isFinite(amount)) return [shown]
  const candidates = [shown]
  const start = text.indexOf(digits)
  const given = shown.slice(start, start + digits.length)
  // A few cents must not become 0.
  const hasWholeForm = amount === 0 || Math.round(amount) > 0
  if (hasWholeForm && digits.includes(language === 'en' ? '.' : ',')) {
    candidates.push(
      shown.slice(0, start) + regroup(amount, given, language) + shown.slice(start + digits.length),
    )
  }
  if (amount >= 999_500) {
    const suffix = money.at(-1) ?? ''
    const sign = money[1] === '-' ? -1 : 1
    const compact = formatCompactCurrency(sign * amount, { language, signed: money[1] === '+' })
    const shortest = compact + shown.slice(shown.length - suffix.length)
    if (shortest.length < (candidates.at(-1)?.length ?? 0)) candidates.push(shortest)
  }
  return candidates
}
