import { type RefObject, useEffect, useEffectEvent } from 'react'
import { cycleTab, focusedElement, focusInto, tryFocus } from './focus'

const stackingOrder = (element: Element) => {
  const { position, zIndex } = getComputedStyle(element)
  return position === 'static' ? 0 : Number.parseInt(zIndex, 10) || 0
}

/** Makes the rest of the page unusable, except for what is above the container. Returns a function that ends this. */
function makeBackgroundInert(container: HTMLElement) {
  const parts = [...document.body.children]
  const own = parts.findIndex((part) => part.contains(container))
  const ownPart = parts[own]
  if (!ownPart) return () => {}
  const order = stackingOrder(ownPart)
  const made = parts.filter((part, index) => {
    if (index === own || part.hasAttribute('inert')) return false
    const other = stackingOrder(part)
    return other < order || (other === order && index < own)
  })
  for (const part of made) part.setAttribute('inert', '')
  return () => {
    for (const part of made) part.removeAttribute('inert')
  }
}

// The active traps, the newest last. Only the newest one handles keys.
const traps: { opener: Element | null }[] = []

/** Whether a dialog is open. Elements below it must then ignore keys. */
export const isFocusTrapped = () => traps.length > 0

interface TrapOptions {
  /** Gets the focus first, instead of the first control. */
  initialFocus?: RefObject<HTMLElement | null>
  /** Whether pointer and screen reader must stay inside too. */
  inertBackground?: boolean
  /** Called for keys other than Tab, unless something inside has handled them. */
  onKey?: (event: KeyboardEvent) => void
}

/** Keeps the focus inside the container while active, and returns it afterwards. */
export function useFocusTrap(
  containerRef: RefObject<HTMLElement | null>,
  active = true,
  { initialFocus, inertBackground = false, onKey }: TrapOptions = {},
) {
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    // A select or a menu inside has already handled the key.
    if (event.defaultPrevented || !containerRef.current) return
    if (event.key === 'Tab') cycleTab(event, containerRef.current)
    else onKey?.(event)
  })

  useEffect(() => {
    const container = containerRef.current
    if (!active || !container) return
    const trap = { opener: focusedElement() }
    traps.push(trap)
    if (initialFocus?.current) tryFocus(initialFocus.current)
    else focusInto(container)
    const release = inertBackground ? makeBackgroundInert(container) : () => {}
    const listen = (event: KeyboardEvent) => {
      if (traps.at(-1) === trap) handleKey(event)
    }
    document.addEventListener('keydown', listen)
    return () => {
      document.removeEventListener('keydown', listen)
      const place = traps.indexOf(trap)
      traps.splice(place, 1)
      release()
      // What was opened later keeps the focus, and returns it when it closes.
      const above = traps[place]
      if (above) above.opener = trap.opener
      else tryFocus(trap.opener)
    }
  }, [containerRef, active, initialFocus, inertBackground])
}
