import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createAutoScroll } from './autoScroll'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each([
  ['a list that fits stays', 300, 0],
  ['a longer one is scrolled to its end', 350, 50],
])('an item is held at the edge: %s', (_case, lengthPx, expected) => {
  const scroller = {
    scrollLeft: 0,
    clientWidth: 300,
    scrollWidth: lengthPx,
    getBoundingClientRect: () => ({ left: 0, right: 300 }),
    // The item at the end makes the list longer, so the browser would never stop scrolling.
    scrollBy: ({ left }: { left: number }) => {
      scroller.scrollLeft += left
    },
  }
  vi.stubGlobal('document', {})
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => setTimeout(run, 16))
  vi.stubGlobal('cancelAnimationFrame', clearTimeout)
  const scroll = createAutoScroll(scroller as unknown as Element, 'x', () => {})
  scroll.follow(295)
  vi.advanceTimersByTime(2000)
  expect(scroller.scrollLeft).toBe(expected)
  vi.unstubAllGlobals()
})
