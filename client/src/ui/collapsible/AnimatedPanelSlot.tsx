import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import { isFocusLost, tryFocus } from '../overlay/focus'
import './collapsible.css'

export const PANEL_MORPH_MS = 220
const PANEL_MORPH_EASING = 'cubic-bezier(0.32, 0.72, 0, 1)'
const SETTLED_AFTER_MS = PANEL_MORPH_MS + 40

type MorphState = 'collapsed' | 'expanding' | 'open' | 'collapsing'

/** Starts from the current opacity, so that reversing it in the middle looks smooth. */
function fade(
  element: HTMLElement | null,
  opacity: number,
  from: number | null,
  duration: number,
  delay = 0,
) {
  if (!element?.animate) return undefined
  const start = from ?? Number(getComputedStyle(element).opacity)
  return element.animate([{ opacity: start }, { opacity }], { duration, delay, fill: 'both' })
}

/**
 * Focuses a control of the container. As long as the control's code is loading, the container itself has the focus, so that
 * Tab goes on from there. Returns a function that stops waiting.
 */
function focusWhenThere(container: HTMLElement, selector: string) {
  const control = container.querySelector(selector)
  if (control) {
    tryFocus(control)
    return undefined
  }
  container.tabIndex = -1
  tryFocus(container)
  const observer = new MutationObserver(() => {
    const loaded = container.querySelector(selector)
    if (!loaded) return
    observer.disconnect()
    if (document.activeElement === container) tryFocus(loaded)
    container.removeAttribute('tabindex')
  })
  observer.observe(container, { childList: true, subtree: true })
  return () => observer.disconnect()
}

interface AnimatedPanelSlotProps {
  collapsed: boolean
  /** Shown instead of the panel while it is closed. */
  pill: ReactNode
  children: ReactNode
}

/** A panel that grows out of its one-line form, and shrinks back into it. */
export function AnimatedPanelSlot({ collapsed, pill, children }: AnimatedPanelSlotProps) {
  const [state, setState] = useState<MorphState>(collapsed ? 'collapsed' : 'open')
  const [target, setTarget] = useState(collapsed)
  const slotRef = useRef<HTMLDivElement>(null)
  const contentRef = useRef<HTMLDivElement>(null)
  const pillRef = useRef<HTMLDivElement>(null)
  const heightBefore = useRef(0)

  if (collapsed !== target) {
    setTarget(collapsed)
    const settled = collapsed ? 'collapsed' : 'open'
    setState(prefersReducedMotion() ? settled : collapsed ? 'collapsing' : 'expanding')
  }

  useLayoutEffect(() => {
    const slot = slotRef.current
    if (!slot || state === 'collapsed' || state === 'open') return
    const isClosing = state === 'collapsing'
    const end = (isClosing ? pillRef : contentRef).current?.offsetHeight ?? 0
    const animations = [
      slot.animate?.([{ height: `${heightBefore.current}px` }, { height: `${end}px` }], {
        duration: PANEL_MORPH_MS,
        easing: PANEL_MORPH_EASING,
        fill: 'both',
      }),
      ...(isClosing
        ? [fade(contentRef.current, 0, null, 120), fade(pillRef.current, 1, 0, 150, 90)]
        : [fade(contentRef.current, 1, 0, 150, 70), fade(pillRef.current, 0, null, 100)]),
    ]
    const timer = setTimeout(() => setState(isClosing ? 'collapsed' : 'open'), SETTLED_AFTER_MS)
    return () => {
      clearTimeout(timer)
      for (const animation of animations) animation?.cancel()
    }
  }, [state])
  // Remembers the size from which the next animation starts.
  useLayoutEffect(() => {
    const slot = slotRef.current
    if (!slot || typeof ResizeObserver === 'undefined') return
    const observer = new ResizeObserver(() => {
      heightBefore.current = slot.offsetHeight
    })
    observer.observe(slot)
    return () => observer.disconnect()
  }, [])

  // The button that was pressed has disappeared, so the button of the other form gets the focus.
  const focusedFor = useRef(collapsed)
  useEffect(() => {
    if (focusedFor.current === collapsed) return
    focusedFor.current = collapsed
    const half = (collapsed ? pillRef : contentRef).current
    if (half && isFocusLost()) return focusWhenThere(half, '.panel-pill, .panel-heading__chevron')
  }, [collapsed])

  const isMoving = state === 'expanding' || state === 'collapsing'
  return (
    <div ref={slotRef} className="panel-slot" data-moving={isMoving}>
      {state !== 'collapsed' && (
        <div ref={contentRef} inert={state === 'collapsing'}>
          {children}
        </div>
      )}
      {state !== 'open' && (
        <div
          ref={pillRef}
          className={isMoving ? 'panel-slot__overlay' : undefined}
          inert={state === 'expanding'}
        >
          {pill}
        </div>
      )}
    </div>
  )
}
