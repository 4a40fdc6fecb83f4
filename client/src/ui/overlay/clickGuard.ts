import { useCallback, useEffect } from 'react'

export const CLICK_DRAG_THRESHOLD_PX = 8

interface ClickLike {
  detail: number
  clientX: number
  clientY: number
}

let lastPointerDown: { x: number; y: number } | null = null
let tracking = false

function trackPointerDowns() {
  if (tracking) return
  tracking = true
  window.addEventListener(
    'pointerdown',
    (event) => {
      lastPointerDown = { x: event.clientX, y: event.clientY }
    },
    { capture: true, passive: true },
  )
}

/** Whether a click only ended a drag or a text selection. */
export function isDragClick(click: ClickLike, thresholdPx = CLICK_DRAG_THRESHOLD_PX): boolean {
  // This click was made by keyboard or by assistive technology.
  if (click.detail === 0) return false
  if (lastPointerDown) {
    const distance = Math.hypot(click.clientX - lastPointerDown.x, click.clientY - lastPointerDown.y)
    if (distance > thresholdPx) return true
  }
  const selection = document.getSelection()
  return !!selection && !selection.isCollapsed && selection.toString().trim() !== ''
}

export function useClickGuard(thresholdPx = CLICK_DRAG_THRESHOLD_PX) {
  useEffect(trackPointerDowns, [])
  const guard = useCallback(
    <E extends ClickLike>(handler: (event: E) => void) =>
      (event: E) => {
        if (!isDragClick(event, thresholdPx)) handler(event)
      },
    [thresholdPx],
  )
  return { guard }
}
