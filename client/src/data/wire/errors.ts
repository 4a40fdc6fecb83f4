/** The body of every refusal; fields that don't apply are absent. */
export interface ErrorBody {
  /** For developers. */
  error?: string
  code?: string
  /** The step that failed. */
  stage?: string
  retry_after_ms?: number
  details?: object
}

/**
 * The details of a refusal when the session has ended with its account. The sign-in service has this field in the body
 * itself.
 */
export interface AccountDeletedWire {
  account_deleted: true
}

/** A refusal that was asked for as a successful answer (`?refusal=body`). */
export interface RefusalBody extends ErrorBody {
  refused: true
  /** 400 to 499. */
  status: number
}
