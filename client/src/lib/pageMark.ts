import { useInsertionEffect } from 'react'

/** How many components set each mark now: while one screen leaves, the next one is there already. */
const counts = new Map<string, number>()

/**
 * Tells style sheets of the whole page, as `:root[data-NAME]`, that something is on it. With `:root:has()` the browser
 * would look through the page again at every change.
 */
export function usePageMark(name: string, isThere = true) {
  // Set before the browser measures the page. Otherwise the space beside the navigation would open with an animation.
  useInsertionEffect(() => {
    if (!isThere) return
    const count = (change: 1 | -1) => {
      const next = (counts.get(name) ?? 0) + change
      counts.set(name, next)
      document.documentElement.toggleAttribute(`data-${name}`, next > 0)
    }
    count(1)
    return () => count(-1)
  }, [name, isThere])
}
