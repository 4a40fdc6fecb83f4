import type { Language } from '../../../lib/language'
import { normalizePastedNumber } from '../../../lib/numberEntry/normalizePastedNumber'

/** Files that separate cells with semicolons write decimals with a comma. */
export const numberLocaleForDelimiter = (delimiter: string): Language => (delimiter === ';' ? 'fr' : 'en')

/** Null where there is no number. */
export function readCsvAmount(text: string, locale: Language): number | null {
  // Most amounts are this simple, and are read many times faster here.
  if (/^\d+(\.\d+)?$/.test(text)) return Number(text)
  const plain = text.replaceAll('\u2212', '-').replaceAll('$', '').trim()
  // Accountants write a minus as parentheses.
  const negative = /^-(.*)$|^\((.*)\)$/.exec(plain)
  const canonical = normalizePastedNumber(negative?.[1] ?? negative?.[2] ?? plain, locale)
  if (!canonical) return null
  const value = Number(canonical)
  if (!Number.isFinite(value)) return null
  return negative && value !== 0 ? -value : value
}

/** A small letter among capitals has a meaning: "GBp" are pence. */
export const readCurrency = (text: string) => (/^[a-z]+$/.test(text) ? text.toUpperCase() : text)

export const parseCsvAmount = (text: string, locale: Language) => readCsvAmount(text, locale) ?? 0
