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

/** A refusal that was asked for as a successful answer (`?refusal=body`). */
export interface RefusalBody extends ErrorBody {
  refused: true
  /** 400 to 499. */
  status: number
}
