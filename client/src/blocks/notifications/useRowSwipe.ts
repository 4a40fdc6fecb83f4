import { useEffect, useEffectEvent, useRef } from 'react'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import { useSwipe } from '../../ui/gestures/useSwipe'
import { NOTIFICATION_ROW_TRANSITION_MS, NOTIFICATION_SWIPE_THRESHOLD_PX } from './rules'

/** The distance over which a row that is swiped fades out, in pixels. */
const FADE_PX = 260
const LEAST_OPACITY = 0.35

/** A row that can be swiped out to either side. */
export function useRowSwipe(isLeaving: boolean, onOut: () => void) {
  const card = useRef<HTMLDivElement>(null)
  const moveTo = (transform: string, opacity: string, durationMs: number) => {
    const timing = durationMs > 0 && !prefersReducedMotion() ? `${durationMs}ms var(--ease-out)` : ''
    const transition = timing && `transform ${timing}, opacity ${timing}`
    if (card.current) Object.assign(card.current.style, { transform, opacity, transition })
  }
  const slideOut = (side: -1 | 1) => {
    moveTo(`translateX(${side * 110}%)`, '0', NOTIFICATION_ROW_TRANSITION_MS)
    onOut()
  }
  // The server has refused to delete the notice.
  const comeBack = useEffectEvent(() => moveTo('', '', 0))
  useEffect(() => {
    if (!isLeaving) comeBack()
  }, [isLeaving])

  const { bind } = useSwipe({
    direction: 'horizontal',
    threshold: NOTIFICATION_SWIPE_THRESHOLD_PX,
    exclusive: true,
    ignoreSelector: '.notification-item__delete',
    onMove: (dx) =>
      moveTo(`translateX(${dx}px)`, String(Math.max(LEAST_OPACITY, 1 - Math.abs(dx) / FADE_PX)), 0),
    onEnd: () => moveTo('', '', NOTIFICATION_ROW_TRANSITION_MS),
    onSwipeLeft: () => slideOut(-1),
    onSwipeRight: () => slideOut(1),
  })
  const setCard = (element: HTMLDivElement | null) => {
    card.current = element
    return bind.ref(element)
  }
  return { ...bind, ref: setCard }
}
