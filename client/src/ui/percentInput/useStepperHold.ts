import { type PointerEvent, useEffect, useRef } from 'react'
import { haptic } from '../../services/hosts/haptics'

/** Event handlers for a button that acts once when it is pressed, and repeatedly while it is held down. */
export function useStepperHold(action: () => void, { startDelay = 400, interval = 80 } = {}) {
  const timer = useRef(0)
  const run = useRef(action)
  useEffect(() => {
    run.current = action
  })

  const stop = () => {
    clearTimeout(timer.current)
    clearInterval(timer.current)
  }
  useEffect(() => stop, [])

  return {
    onPointerDown: (event: PointerEvent) => {
      if (event.button !== 0) return
      event.preventDefault()
      stop()
      action()
      timer.current = window.setTimeout(() => {
        haptic('hold')
        timer.current = window.setInterval(() => {
          haptic('step-frequent')
          run.current()
        }, interval)
      }, startDelay)
    },
    onPointerUp: stop,
    onPointerLeave: stop,
    onPointerCancel: stop,
  }
}
