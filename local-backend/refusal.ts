import type { Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import type { ErrorBody, RefusalBody } from '../client/src/data/wire/errors'

interface RefusalFields {
  /** The step that failed. */
  stage?: string
  retryAfterMs?: number
  details?: object
}

/** Thrown by a route that refuses a request. It is turned into the answer. */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly code: string,
    message: string,
    readonly fields: RefusalFields = {},
  ) {
    super(message)
  }
}

/** Only for people who may know it: somebody who is signed in with the address, or an operator. */
export const suppressed = () =>
  new Refusal(409, 'EMAIL_SUPPRESSED', 'This address is on the suppression list.')

export const notFound = (what: string, code = 'NOT_FOUND') => new Refusal(404, code, `No ${what}.`)
export const invalid = (message: string, details?: object) =>
  new Refusal(400, 'INVALID_INPUT', message, { details })

export function answerRefusal(c: Context, refusal: Refusal) {
  const { stage, retryAfterMs, details } = refusal.fields
  const body: ErrorBody = {
    error: refusal.message,
    code: refusal.code,
    ...(stage !== undefined && { stage }),
    ...(retryAfterMs !== undefined && { retry_after_ms: retryAfterMs }),
    ...(details !== undefined && { details }),
  }
  if (retryAfterMs !== undefined) c.header('Retry-After', String(Math.ceil(retryAfterMs / 1000)))
  if (c.req.query('refusal') === 'body' && refusal.status < 500) {
    return c.json({ refused: true, status: refusal.status, ...body } satisfies RefusalBody)
  }
  return c.json(body, refusal.status)
}
