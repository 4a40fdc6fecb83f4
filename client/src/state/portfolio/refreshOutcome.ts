/** For how many tickers a refresh tried to get a price, got one, and was told to try again later. */
export interface RefreshOutcome {
  attempted: number
  succeeded: number
  deferred: number
}

export const refreshSucceeded = ({ attempted, succeeded }: RefreshOutcome) => succeeded > 0 || attempted === 0

/** Whether some were really tried and all of them failed. */
export const refreshFailed = ({ attempted, succeeded, deferred }: RefreshOutcome) =>
  attempted - deferred > 0 && succeeded === 0

export const refreshAllDeferred = ({ attempted, deferred }: RefreshOutcome) =>
  attempted > 0 && deferred === attempted
