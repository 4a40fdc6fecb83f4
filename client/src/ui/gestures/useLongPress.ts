import { type MouseEvent, type PointerEvent, useEffect, useRef } from 'react'
import { haptic } from '../../services/hosts/haptics'
import { isFromOverlay } from './isFromOverlay'

export const LONG_PRESS_HOLD_MS = 500
export const LONG_PRESS_CANCEL_PX = 10
export const LONG_PRESS_IGNORE_SELECTOR =
  'input, textarea, select, button, a, [contenteditable="true"], [data-no-hold], [data-no-hold] *'

interface LongPressOptions {
  onLongPress: (press: { pointerType: string; x: number; y: number; target: EventTarget }) => void
  disabled?: boolean
  holdMs?: number
  cancelPx?: number
  ignoreSelector?: string
}

interface Press {
  pointerId: number
  x: number
  y: number
  timer: ReturnType<typeof setTimeout>
}

/** Something may have opened under the finger. It must not take the release for a press, and close again. */
function keepReleaseOn(surface: Element, target: EventTarget) {
  const release = (event: Event) => {
    const [finger] = (event as TouchEvent).changedTouches
    const below = finger ? document.elementFromPoint(finger.clientX, finger.clientY) : null
    if (!surface.contains(below) && event.cancelable) event.preventDefault()
  }
  target.addEventListener('touchend', release, { once: true, passive: false })
}

/**
 * Reports a finger that rests on something. The release then causes a click, which must be ignored: ask `consumeClick`.
 */
export function useLongPress(options: LongPressOptions) {
  const press = useRef<Press | null>(null)
  const hasFired = useRef(false)
  const cancel = () => {
    clearTimeout(press.current?.timer)
    press.current = null
  }
  useEffect(() => () => clearTimeout(press.current?.timer), [])

  return {
    handlers: {
      onPointerDown(event: PointerEvent) {
        cancel()
        hasFired.current = false
        const { target, currentTarget, pointerId, pointerType, clientX: x, clientY: y } = event
        const ignored = options.ignoreSelector ?? LONG_PRESS_IGNORE_SELECTOR
        if (options.disabled || event.button !== 0 || isFromOverlay(event)) return
        if ((target as Element).closest(ignored)) return
        const timer = setTimeout(() => {
          press.current = null
          hasFired.current = true
          haptic('hold')
          if (pointerType === 'touch') keepReleaseOn(currentTarget, target)
          options.onLongPress({ pointerType, x, y, target })
        }, options.holdMs ?? LONG_PRESS_HOLD_MS)
        press.current = { pointerId, x, y, timer }
      },
      onPointerMove(event: PointerEvent) {
        const current = press.current
        if (!current || event.pointerId !== current.pointerId) return
        const distance = Math.hypot(event.clientX - current.x, event.clientY - current.y)
        if (distance > (options.cancelPx ?? LONG_PRESS_CANCEL_PX)) cancel()
      },
      onPointerUp(event: PointerEvent) {
        if (event.pointerId === press.current?.pointerId) cancel()
      },
      onPointerCancel: cancel,
      onContextMenu(event: MouseEvent) {
        // Otherwise, a long touch would open the system's own menu.
        if (press.current || hasFired.current) event.preventDefault()
      },
    },
    /** Whether a long press has just happened. Only the first call after it returns true. */
    consumeClick() {
      const answer = hasFired.current
      hasFired.current = false
      return answer
    },
  }
}
