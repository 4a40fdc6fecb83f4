import { isOffline } from './reachability'

interface Polling {
  everyMs: number
  /** Also when somebody comes back to the page, if the last time is at least this long ago. */
  onReturnAfterMs?: number
}

/** Calls `task` again and again while somebody can see the page and the network is there. Returns what ends it. */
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
