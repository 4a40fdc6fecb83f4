const WITHOUT_IDLE_MS = 2500

/** Runs something once the browser is idle, or after the limit at the latest. Returns a function that cancels it. */
export function whenIdle(work: () => void, limitMs: number): () => void {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(work, Math.min(limitMs, WITHOUT_IDLE_MS))
    return () => clearTimeout(timer)
  }
  const idle = requestIdleCallback(work, { timeout: limitMs })
  return () => cancelIdleCallback(idle)
}
