import type { Language } from '../../lib/language'
import { USERNAME_ERROR_TEXTS } from '../../texts/accounts/username'

export const USERNAME_MIN_LENGTH = 3
export const USERNAME_MAX_LENGTH = 30

export const USERNAME_ERROR_CODES = {
  REQUIRED: 'USERNAME_REQUIRED',
  HAS_AT: 'USERNAME_HAS_AT',
  TOO_SHORT: 'USERNAME_TOO_SHORT',
  TOO_LONG: 'USERNAME_TOO_LONG',
  CHARSET: 'USERNAME_CHARSET',
} as const

export type UsernameError = (typeof USERNAME_ERROR_CODES)[keyof typeof USERNAME_ERROR_CODES]

const FORBIDDEN = /[^A-Za-z0-9_.-]/

function errorOf(name: string): UsernameError | null {
  if (!name) return USERNAME_ERROR_CODES.REQUIRED
  // Most often it is an e-mail address: this reason helps more than one about the length.
  if (name.includes('@')) return USERNAME_ERROR_CODES.HAS_AT
  if (name.length < USERNAME_MIN_LENGTH) return USERNAME_ERROR_CODES.TOO_SHORT
  if (name.length > USERNAME_MAX_LENGTH) return USERNAME_ERROR_CODES.TOO_LONG
  return FORBIDDEN.test(name) ? USERNAME_ERROR_CODES.CHARSET : null
}

/** `value` is the name without outer spaces. */
export function validateUsername(typed: unknown) {
  const value = typeof typed === 'string' ? typed.trim() : ''
  const reason = errorOf(value)
  return { ok: reason === null, reason, value }
}

/** Empty for a valid name. */
export function usernameErrorMessage(typed: unknown, language: Language): string {
  const { reason } = validateUsername(typed)
  return reason ? USERNAME_ERROR_TEXTS[language][reason] : ''
}

export const isValidUsername = (typed: unknown) => validateUsername(typed).ok

export const sanitizeUsername = (text: unknown, maxLength = USERNAME_MAX_LENGTH) =>
  typeof text === 'string'
    ? text.replace(new RegExp(FORBIDDEN, 'gu'), '_').slice(0, Math.max(0, maxLength))
    : ''

export function capitalizeWord(text: unknown): string {
  const [first = '', ...rest] = typeof text === 'string' ? text.trim() : ''
  return first.toUpperCase() + rest.join('')
}
