import { prefersReducedMotion } from '../../lib/reducedMotion'

/** Covered by the title bar. */
const HIDDEN_ABOVE_PX = 56
const HIDDEN_BELOW_PX = 8

/** Scrolls only when the element can't be seen whole. */
export function bringIntoView(element: Element) {
  const { top, bottom } = element.getBoundingClientRect()
  if (top >= HIDDEN_ABOVE_PX && bottom <= window.innerHeight - HIDDEN_BELOW_PX) return
  element.scrollIntoView({ block: 'center', behavior: prefersReducedMotion() ? 'auto' : 'smooth' })
}
