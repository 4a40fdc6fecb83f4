import { type RefObject, useEffect, useEffectEvent } from 'react'
import { cycleTab, focusedElement, focusInto, tryFocus } from './focus'

const stackingOrder = (element: Element) => {
  const { position, zIndex } = getComputedStyle(element)
  return position === 'static' ? 0 : Number.parseInt(zIndex, 10) || 0
}

/** Makes the rest of the page unusable, but for what is stacked above. Returns the function that releases it. */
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

// Active traps, the newest last: the keys belong to that one.
const traps: object[] = []

/** A dialog holds the keys: what lies below it leaves them alone. */
export const isFocusTrapped = () => traps.length > 0

interface TrapOptions {
  /** Takes the focus first, in place of the first control. */
  initialFocus?: RefObject<HTMLElement | null>
  /** Pointer and screen reader stay inside too. */
  inertBackground?: boolean
  /** Any other key than Tab, unless something inside has used it. */
  onKey?: (event: KeyboardEvent) => void
}

/** Keeps focus inside the container while active, and gives it back afterwards. */
export function useFocusTrap(
  containerRef: RefObject<HTMLElement | null>,
  active = true,
  { initialFocus, inertBackground = false, onKey }: TrapOptions = {},
) {
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    // A select or a menu inside has used the key.
    if (event.defaultPrevented || !containerRef.current) return
    if (event.key === 'Tab') cycleTab(event, containerRef.current)
    else onKey?.(event)
  })

  useEffect(() => {
    const container = containerRef.current
    if (!active || !container) return
    const trap = {}
    const opener = focusedElement()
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
      traps.splice(traps.indexOf(trap), 1)
      release()
      tryFocus(opener)
    }
  }, [containerRef, active, initialFocus, inertBackground])
}
