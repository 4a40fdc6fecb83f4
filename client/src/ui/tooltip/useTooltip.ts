import { type KeyboardEvent, type MouseEvent, type RefObject, useEffect, useRef, useState } from 'react'
import { trackIfActive } from '../../services/analytics/track'
import { onWindowEvent, sendWindowEvent } from '../../services/windowEvents'
import { useOutsidePress } from '../anchored/useOutsidePress'
import { isTouchDevice } from './device'

export const TOOLTIP_CLOSE_OTHERS_EVENT = 'talvo-tooltip-close-others'

const HIDE_DELAY_MS = 150

let tooltipInstanceCounter = 0
/** Only the first tooltip of a visit fades in. After that they appear at once, for people who look at several. */
let anyTooltipOpened = false

/** How long a tooltip that was opened by a tap stays, in milliseconds. */
const readingTimeMs = (text: string) => (text ? 7_000 + 50 * text.length : 15_000)

interface TooltipBehaviour {
  text: string
  /** Where the tooltip is used, for the statistics. */
  location: string
  delayMs: number
  focusable: boolean
  triggerRef: RefObject<HTMLElement | null>
  tooltipRef: RefObject<HTMLElement | null>
}

/** Opens and closes a tooltip, for pointer, keyboard and touch. */
export function useTooltip({ text, location, delayMs, focusable, triggerRef, tooltipRef }: TooltipBehaviour) {
  const [number] = useState(() => ++tooltipInstanceCounter)
  const [shown, setShown] = useState<{ instant: boolean } | null>(null)
  const timer = useRef(0)
  const isOpen = shown !== null

  const wait = (ms: number, then: () => void) => {
    clearTimeout(timer.current)
    timer.current = window.setTimeout(then, ms)
  }
  const open = (triggerType: 'hover' | 'focus' | 'tap') => {
    clearTimeout(timer.current)
    sendWindowEvent(TOOLTIP_CLOSE_OTHERS_EVENT, number)
    setShown({ instant: anyTooltipOpened })
    anyTooltipOpened = true
    trackIfActive('tooltip_opened', { trigger_type: triggerType, location })
    if (triggerType === 'tap') wait(readingTimeMs(text), close)
  }
  const close = () => {
    clearTimeout(timer.current)
    setShown(null)
  }

  useEffect(
    () =>
      onWindowEvent(TOOLTIP_CLOSE_OTHERS_EVENT, (opening) => {
        if (opening !== number) close()
      }),
    [number],
  )
  useEffect(() => () => clearTimeout(timer.current), [])
  useOutsidePress(isOpen && isTouchDevice(), [triggerRef, tooltipRef], close)

  const stay = () => {
    if (isOpen && !isTouchDevice()) clearTimeout(timer.current)
  }
  const leave = () => {
    if (!isTouchDevice()) wait(HIDE_DELAY_MS, close)
  }
  const triggerProps = {
    onPointerEnter: () => {
      if (isTouchDevice()) return
      if (isOpen) stay()
      else wait(delayMs, () => open('hover'))
    },
    onPointerLeave: leave,
    onClick: (event: MouseEvent) => {
      // The tooltip can be inside a header that sorts, or a card that opens.
      event.stopPropagation()
      if (!isTouchDevice()) return
      if (isOpen) close()
      else open('tap')
    },
    ...(focusable && {
      onFocus: () => {
        if (!isTouchDevice() && !isOpen) open('focus')
      },
      onBlur: () => {
        if (!isTouchDevice()) close()
      },
      onKeyDown: (event: KeyboardEvent) => {
        if (event.key !== 'Escape' || !isOpen) return
        event.preventDefault()
        event.stopPropagation()
        close()
      },
    }),
  }
  return {
    id: `talvo-tooltip-${number}`,
    shown,
    triggerProps,
    tooltipProps: {
      onPointerEnter: stay,
      onPointerLeave: leave,
      onClick: (event: MouseEvent) => event.stopPropagation(),
    },
  }
}
