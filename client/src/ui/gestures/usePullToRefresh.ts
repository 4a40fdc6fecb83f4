import { type TouchEvent, useEffect, useRef, useState } from 'react'
import { usePageMark } from '../../lib/pageMark'
import { haptic } from '../../services/hosts/haptics'
import { getScrollTop } from '../overlay/scroll'
import { isFromOverlay } from './isFromOverlay'
import { isMobileLayout } from './mobileLayout'
import './pullIndicator.css'

const pageScrollTop = () =>
  getScrollTop() || document.documentElement.scrollTop || document.body.scrollTop || 0

/** Up to the threshold, the screen follows the finger. Beyond it, the screen moves less than the finger. */
export const pullDistanceFor = (travelPx: number, thresholdPx: number, maxPullPx: number) =>
  Math.min(maxPullPx, travelPx <= thresholdPx ? travelPx : thresholdPx + 0.4 * (travelPx - thresholdPx))

interface PullOptions {
  onRefresh: () => Promise<unknown>
  threshold?: number
  maxPull?: number
  disabled?: boolean
}

interface Pull {
  touchId: number
  startY: number
  isPulling: boolean
  /** Whether a release would now start a refresh. */
  isArmed: boolean
}

const NOTHING = {}

/**
 * Refreshes when the top of a screen is pulled down on a phone. The caller draws the indicator from the returned
 * values.
 */
export function usePullToRefresh({
  onRefresh,
  threshold = 80,
  maxPull = 120,
  disabled = false,
}: PullOptions) {
  const [pullDistance, setPullDistance] = useState(0)
  const [isRefreshing, setIsRefreshing] = useState(false)
  const [isMobile, setIsMobile] = useState(isMobileLayout)
  const pull = useRef<Pull | null>(null)

  useEffect(() => {
    const update = () => setIsMobile(isMobileLayout())
    window.addEventListener('resize', update)
    return () => window.removeEventListener('resize', update)
  }, [])

  const letGo = () => {
    pull.current = null
    setPullDistance(0)
  }

  const onTouchStart = (event: TouchEvent) => {
    const touch = event.touches[0]
    if (disabled || isRefreshing || isFromOverlay(event)) return
    if (event.touches.length !== 1 || !touch || pageScrollTop() > 0) return
    pull.current = { touchId: touch.identifier, startY: touch.clientY, isPulling: false, isArmed: false }
  }

  const onTouchMove = (event: TouchEvent) => {
    const current = pull.current
    const touch = Array.from(event.touches).find(({ identifier }) => identifier === current?.touchId)
    if (!current || !touch || disabled || isRefreshing) return
    const travel = touch.clientY - current.startY
    const goesUp = travel <= 0 || pageScrollTop() > 0
    const isArmed = !goesUp && travel >= threshold
    if (isArmed !== current.isArmed) haptic(isArmed ? 'commit' : 'uncommit')
    current.isArmed = isArmed
    if (goesUp) {
      if (current.isPulling) setPullDistance(0)
      current.isPulling = false
      return
    }
    const distance = pullDistanceFor(travel, threshold, maxPull)
    if (distance > 5) current.isPulling = true
    if (!current.isPulling) return
    setPullDistance(distance)
  }

  const refresh = async () => {
    setIsRefreshing(true)
    setPullDistance(threshold / 2)
    try {
      await onRefresh()
      haptic('confirm')
    } catch {
      // The caller shows any error.
    } finally {
      setIsRefreshing(false)
      setPullDistance(0)
    }
  }

  const onTouchEnd = () => {
    const wasPulling = pull.current?.isPulling
    pull.current = null
    if (!wasPulling) return
    if (pullDistance >= threshold) void refresh()
    else setPullDistance(0)
  }

  usePageMark('pull-refresh', isMobile)
  if (!isMobile) return { handlers: NOTHING, pullDistance: 0, isRefreshing: false, progress: 0 }
  return {
    // The system can interrupt a pull, which then ends without a refresh.
    handlers: { onTouchStart, onTouchMove, onTouchEnd, onTouchCancel: letGo },
    pullDistance,
    isRefreshing,
    progress: Math.min(pullDistance / threshold, 1),
  }
}
