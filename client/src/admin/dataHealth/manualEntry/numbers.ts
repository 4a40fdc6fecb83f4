import type { Language } from '../../../lib/language'
import { normalizePastedNumber } from '../../../lib/numberEntry/normalizePastedNumber'

/** Reads a number as people write it in either language. NaN if its meaning isn't certain. */
export function parseLocaleNumber(text: string, language: Language): number {
  const canonical = normalizePastedNumber(text.trim(), language)
  return canonical ? Number(canonical) : Number.NaN
}

const [FIRST_YEAR, LAST_YEAR] = [1900, 2200]

/** Null if the text isn't a possible year. */
export function readYear(text: string): number | null {
  const year = /^\d{4}$/.test(text.trim()) ? Number(text) : 0
  return year >= FIRST_YEAR && year <= LAST_YEAR ? year : null
}

/** The one whose figures are published next. */
export const nextYear = () => String(new Date().getFullYear() + 1)
