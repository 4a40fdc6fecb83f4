import { RefreshCw } from 'lucide-react'
import './pullIndicator.css'
import type { usePullToRefresh } from './usePullToRefresh'

const ARMED = 1

type Pull = Omit<ReturnType<typeof usePullToRefresh>, 'handlers'>

/** Grows with the pull, and turns while prices are being fetched. */
export function PullIndicator({ pullDistance, progress, isRefreshing }: Pull) {
  if (pullDistance <= 0 && !isRefreshing) return null
  return (
    <div
      className="pull-indicator"
      data-armed={progress >= ARMED}
      style={{
        transform: `translate(-50%, ${Math.max(pullDistance - 10, 8)}px)`,
        opacity: progress > 0.1 || isRefreshing ? 1 : 0,
      }}
      aria-hidden
    >
      <RefreshCw
        size={20}
        className={isRefreshing ? 'spinning' : undefined}
        style={
          isRefreshing
            ? undefined
            : { transform: `scale(${0.5 + 0.5 * progress}) rotate(${progress * 360}deg)` }
        }
      />
    </div>
  )
}
