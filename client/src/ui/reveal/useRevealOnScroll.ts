import { useEffect } from 'react'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import './reveal.css'

const SEEN = 'reveal-visible'

/** An eighth of it, a little above the lower edge of the window. */
const WHEN_SEEN: IntersectionObserverInit = { threshold: 0.12, rootMargin: '0px 0px -40px 0px' }

function reveal(element: Element) {
  // The parts of a group come one after the other.
  for (const [index, child] of Array.from(element.children).entries()) {
    if (child instanceof HTMLElement) child.style.setProperty('--reveal-step', String(Math.min(index, 12)))
  }
  element.classList.add(SEEN)
}

/** Whatever has the class `reveal` rises into its place once it is scrolled into view, also what is drawn later. */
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
