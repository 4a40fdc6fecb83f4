import { type RefObject, useEffect } from 'react'
import { cycleTab, focusableIn, focusedElement, focusInto, tryFocus } from './focus'

const stackingOrder = (element: Element) => {
  const { position, zIndex } = getComputedStyle(element)
  return position === 'static' ? 0 : Number.parseInt(zIndex, 10) || 0
}

/** Makes the rest of the page unusable, but for what is stacked above. Answers the function that releases it. */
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

/** Keeps focus inside the container while active, and gives it back afterwards. */
export function useFocusTrap(
  containerRef: RefObject<HTMLElement | null>,
  active = true,
  { inertBackground = false } = {},
) {
  useEffect(() => {
    const container = containerRef.current
    if (!active || !container) return
    const opener = focusedElement()
    focusInto(container)
    const release = inertBackground ? makeBackgroundInert(container) : () => {}
    const onKey = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return
      if (focusableIn(container).length === 0) event.preventDefault()
      else cycleTab(event, container)
    }
    container.addEventListener('keydown', onKey)
    return () => {
      container.removeEventListener('keydown', onKey)
      release()
      tryFocus(opener)
    }
  }, [containerRef, active, inertBackground])
}
