/** What went wrong with a call, ready to be shown. */
export interface ApiError {
  /** The HTTP status; 0 when no answer came or nothing was sent. */
  status: number
  /** UPPER_SNAKE. */
  code: string
  /** For the person, in their language. */
  message: string
  /** For logs and operators. */
  devMessage: string
  /** The backend's name for the step that failed. */
  stage?: string
  retryAfterMs?: number
  retryable: boolean
  details?: object
}

/** The outcome of every call to the backend: calls never throw. */
export type ApiResult<T = unknown> = ({ ok: true; data: T } | { ok: false; error: ApiError }) & {
  /** Of the session that it was asked for; none for a guest. Whoever is here by now may be somebody else. */
  sessionId?: string
}
