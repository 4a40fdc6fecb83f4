import type { Context } from 'hono'
import { Refusal } from '../refusal'

/** The client's codes for refusals that the sign-in service shares with the other routes. */
const CODES: Record<string, string> = {
  AUTH_REQUIRED: 'bad_jwt',
  SESSION_REVOKED: 'session_not_found',
  ACCOUNT_SUSPENDED: 'user_banned',
  RATE_LIMITED: 'over_request_rate_limit',
  INVALID_INPUT: 'validation_failed',
}

/** Sends a refusal in the sign-in service's format. */
export function answerInServiceForm(error: unknown, c: Context) {
  if (!(error instanceof Refusal)) throw error
  const { status, code, message, fields } = error
  if (fields.retryAfterMs) c.header('Retry-After', String(Math.ceil(fields.retryAfterMs / 1000)))
  return c.json({ code: status, error_code: CODES[code] ?? code, msg: message, ...fields.details }, status)
}
