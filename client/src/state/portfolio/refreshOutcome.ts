/** How many tickers a refresh of prices tried, got, and was asked to try later. */
export interface RefreshOutcome {
  attempted: number
  succeeded: number
  deferred: number
}

export const refreshSucceeded = ({ attempted, succeeded }: RefreshOutcome) => succeeded > 0 || attempted === 0

/** Some were really tried, and none came back. */
export const refreshFailed = ({ attempted, succeeded, deferred }: RefreshOutcome) =>
  attempted - deferred > 0 && succeeded === 0

export const refreshAllDeferred = ({ attempted, deferred }: RefreshOutcome) =>
  attempted > 0 && deferred === attempted
