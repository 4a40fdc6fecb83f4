import { useEffect } from 'react'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import './reveal.css'

const SEEN = 'reveal-visible'

/** When 12 % of the element are visible, at least 40 pixels above the lower edge of the window. */
const WHEN_SEEN: IntersectionObserverInit = { threshold: 0.12, rootMargin: '0px 0px -40px 0px' }

function reveal(element: Element) {
  // The parts of a group appear one after the other.
  for (const [index, child] of Array.from(element.children).entries()) {
    if (child instanceof HTMLElement) child.style.setProperty('--reveal-step', String(Math.min(index, 12)))
  }
  element.classList.add(SEEN)
}

/**
 * Elements with the class `reveal` appear with an animation when they are scrolled into view, also those that are added
 * later.
 */
export function useRevealOnScroll(selector = '.reveal', options = WHEN_SEEN) {
  useEffect(() => {
    const canWait = typeof IntersectionObserver !== 'undefined' && !prefersReducedMotion()
    const observer = canWait
      ? new IntersectionObserver((entries) => {
          for (const { isIntersecting, target } of entries) {
            if (!isIntersecting) continue
            observer?.unobserve(target)
            reveal(target)
          }
        }, options)
      : null
    const known = new WeakSet<Element>()
    const scan = () => {
      for (const element of document.querySelectorAll(selector)) {
        if (known.has(element)) continue
        known.add(element)
        if (observer) observer.observe(element)
        else reveal(element)
      }
    }
    scan()
    const changes = new MutationObserver(scan)
    changes.observe(document.body, { childList: true, subtree: true })
    return () => {
      changes.disconnect()
      observer?.disconnect()
    }
  }, [selector, options])
}
