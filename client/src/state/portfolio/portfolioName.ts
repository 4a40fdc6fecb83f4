import type { Language } from '../../lib/language'

export const MAX_PORTFOLIO_NAME_LENGTH = 40
/** The stored name in both languages: an untouched portfolio is recognized by it. */
export const DEFAULT_PORTFOLIO_NAME = 'My Portfolio'
/** The name for an account's copy without one. */
export const FALLBACK_PORTFOLIO_NAME = 'Portfolio'

/** A portfolio's name as it is shown. */
export const shownPortfolioName = (name: string, language: Language): string =>
  language === 'fr' && name === DEFAULT_PORTFOLIO_NAME ? 'Mon portefeuille' : name

// oxlint-disable-next-line no-control-regex -- they are what it removes
const CONTROL_CHARACTERS = /[\u0000-\u001f\u007f-\u009f]/g

/** A name that can be shown and synced; empty when nothing is left of it. */
export function sanitizePortfolioName(name: string): string {
  const clean = name.replace(CONTROL_CHARACTERS, '').normalize('NFC').replace(/\s+/g, ' ').trim()
  // The cut can leave half of a character that is stored as two, such as an emoji.
  return clean.slice(0, MAX_PORTFOLIO_NAME_LENGTH).replace(/[\ud800-\udbff]$/, '')
}

export const nameOrFallback = (value: unknown, fallback: string): string =>
  typeof value === 'string' && value.trim() !== '' ? value : fallback
