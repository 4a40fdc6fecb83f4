const WITHOUT_IDLE_MS = 2500

/** Runs something once the browser has nothing better to do, at the latest after the limit. Returns how to call it off. */
export function whenIdle(work: () => void, limitMs: number): () => void {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(work, Math.min(limitMs, WITHOUT_IDLE_MS))
    return () => clearTimeout(timer)
  }
  const idle = requestIdleCallback(work, { timeout: limitMs })
  return () => cancelIdleCallback(idle)
}
