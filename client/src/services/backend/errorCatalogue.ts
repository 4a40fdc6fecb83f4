import type { Bilingual } from '../../lib/bilingual'
import type { Language } from '../../lib/language'
import { CONTEXT_ERROR_MESSAGES, ERROR_MESSAGES } from './errorMessages'

/** Where a call was made; some contexts word some failures in their own way. */
export type ErrorContext =
  | 'cloud_sync'
  | 'live_price'
  | 'fx_rate'
  | 'csv_import'
  | 'auth_signin'
  | 'auth_signup'
  | 'auth_reset'
  | 'auth_send_email_verification'
  | 'auth_verify_email'
  | 'newsletter_confirm'
  | 'newsletter_unsubscribe'
  | 'admin'
  | 'data_health'

/** Codes come from outside. One named "constructor" must not find what every object has by that name. */
const own = (messages: Record<string, Bilingual>, key: string) =>
  Object.hasOwn(messages, key) ? messages[key] : undefined

export function errorMessage(code: string | null | undefined, language: Language, context?: ErrorContext) {
  const message =
    (context && code && own(CONTEXT_ERROR_MESSAGES, `${context}::${code}`)) || own(ERROR_MESSAGES, code ?? '')
  return (message ?? ERROR_MESSAGES.UNKNOWN)[language]
}

const CODE_OF_STATUS: Record<number, string> = {
  401: 'AUTH_REQUIRED',
  403: 'FORBIDDEN',
  404: 'NOT_FOUND',
  429: 'RATE_LIMITED',
  502: 'UPSTREAM_ERROR',
  503: 'SERVICE_UNAVAILABLE',
  504: 'UPSTREAM_ERROR',
}

/** The code for an answer that doesn't name one. */
export const codeForStatus = (status: number) =>
  CODE_OF_STATUS[status] ?? (status >= 400 && status < 500 ? 'INVALID_INPUT' : 'UNKNOWN')

/** The same request may succeed later. With any other code, trying again is useless. */
const RETRYABLE_CODES = new Set([
  'RATE_LIMITED',
  'UPSTREAM_ERROR',
  'SERVICE_UNAVAILABLE',
  'NETWORK_ERROR',
  'PARSE_ERROR',
  'UNKNOWN',
  'PORTFOLIO_ROW_LIMIT',
])

export const isRetryableCode = (code: string) => RETRYABLE_CODES.has(code)
