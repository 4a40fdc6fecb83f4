import { useState } from 'react'
import type { MainView } from '../../data/windowEvents'
import { useSwipe } from '../../ui/gestures/useSwipe'

const COMMIT_PX = 80
const LOCK_PX = 15
const MAX_OFFSET_PX = 60
const NO_SWIPE =
  '[draggable="true"], input, textarea, select, button, a, [contenteditable="true"], [data-no-swipe]'

/** Lets people swipe between the portfolio and the calculators. */
export function useViewSwipe(view: MainView, setView: (view: MainView) => void) {
  const [offsetPx, setOffsetPx] = useState(0)
  const [dragging, setDragging] = useState(false)
  const { bind } = useSwipe({
    direction: 'horizontal',
    threshold: COMMIT_PX,
    lockThreshold: LOCK_PX,
    ignoreSelector: NO_SWIPE,
    onMove(dx) {
      setDragging(true)
      setOffsetPx(Math.max(-MAX_OFFSET_PX, Math.min(MAX_OFFSET_PX, dx)))
    },
    onEnd() {
      setDragging(false)
      setOffsetPx(0)
    },
    onSwipeLeft: view === 'portfolio' ? () => setView('tools') : undefined,
    onSwipeRight: view === 'portfolio' ? undefined : () => setView('portfolio'),
  })
  return { bind, offsetPx, dragging }
}
