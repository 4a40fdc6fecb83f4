/** What went wrong with a call, ready to be shown. */
export interface ApiError {
  /** The HTTP status; 0 when no answer came or nothing was sent. */
  status: number
  /** In capitals, such as "RATE_LIMITED". */
  code: string
  /** A message for the person, in their language. */
  message: string
  /** A message for logs and operators. */
  devMessage: string
  /** The backend's name for the step that failed. */
  stage?: string
  retryAfterMs?: number
  retryable: boolean
  details?: object
}

/** The outcome of every call to the backend: calls never throw. */
export type ApiResult<T = unknown> = ({ ok: true; data: T } | { ok: false; error: ApiError }) & {
  /** The session for which the call was made; missing for a guest. By now, another person may be signed in. */
  sessionId?: string
}
