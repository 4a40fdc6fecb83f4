import { isOffline } from './reachability'

interface Polling {
  everyMs: number
  /** Also calls it when the person comes back to the page, if the last call was at least this long ago. */
  onReturnAfterMs?: number
}

/** Calls `task` regularly while the page is visible and there is a network. Returns a function that stops it. */
export function pollWhileVisible(task: () => void, { everyMs, onReturnAfterMs }: Polling): () => void {
  let lastMs = performance.now()
  const run = () => {
    if (document.visibilityState === 'hidden' || isOffline()) return
    lastMs = performance.now()
    task()
  }
  const onVisibilityChange = () => {
    if (onReturnAfterMs !== undefined && performance.now() - lastMs >= onReturnAfterMs) run()
  }
  const timer = setInterval(run, everyMs)
  document.addEventListener('visibilitychange', onVisibilityChange)
  return () => {
    clearInterval(timer)
    document.removeEventListener('visibilitychange', onVisibilityChange)
  }
}
