import type { Context } from 'hono'
import { Refusal } from '../refusal'

/** The codes that the client knows, for refusals that it shares with the product's endpoints. */
const CODES: Record<string, string> = {
  AUTH_REQUIRED: 'bad_jwt',
  SESSION_REVOKED: 'session_not_found',
  ACCOUNT_SUSPENDED: 'user_banned',
  RATE_LIMITED: 'over_request_rate_limit',
  INVALID_INPUT: 'validation_failed',
}

/** Refuses in the way of the sign-in service. */
export function answerInServiceForm(error: unknown, c: Context) {
  if (!(error instanceof Refusal)) throw error
  const { status, code, message, fields } = error
  if (fields.retryAfterMs) c.header('Retry-After', String(Math.ceil(fields.retryAfterMs / 1000)))
  return c.json({ code: status, error_code: CODES[code] ?? code, msg: message, ...fields.details }, status)
}
