import type { ReorderAxis } from './itemBoxes'

export const AUTO_SCROLL_EDGE_PX = 48
export const AUTO_SCROLL_STEP_PX = 14

export const scrollOffset = (scroller: Element, axis: ReorderAxis) =>
  axis === 'y' ? scroller.scrollTop : scroller.scrollLeft

/** How many pixels to scroll in each frame: the closer the pointer is to the edge, the more. */
function scrollStep(scroller: Element, axis: ReorderAxis, pointer: number): number {
  const isPage = scroller === document.documentElement
  const box = scroller.getBoundingClientRect()
  const start = isPage ? 0 : axis === 'y' ? box.top : box.left
  const end = isPage
    ? axis === 'y'
      ? window.innerHeight
      : window.innerWidth
    : axis === 'y'
      ? box.bottom
      : box.right
  const speed = (depth: number) => Math.ceil((depth / AUTO_SCROLL_EDGE_PX) * AUTO_SCROLL_STEP_PX)
  const beforeStart = start + AUTO_SCROLL_EDGE_PX - pointer
  const afterEnd = pointer - (end - AUTO_SCROLL_EDGE_PX)
  if (beforeStart > 0) return -speed(beforeStart)
  return afterEnd > 0 ? speed(afterEnd) : 0
}

/** Scrolls while a dragged item is held near an edge, until the end is reached. */
export function createAutoScroll(scroller: Element, axis: ReorderAxis, onScrolled: () => void) {
  // Measured before the drag, because the dragged item itself would make the list longer and longer.
  const longest =
    axis === 'y' ? scroller.scrollHeight - scroller.clientHeight : scroller.scrollWidth - scroller.clientWidth
  let frame = 0
  let pointer = 0
  const run = () => {
    const before = scrollOffset(scroller, axis)
    const step = Math.min(scrollStep(scroller, axis, pointer), Math.max(0, longest - before))
    scroller.scrollBy({ [axis === 'y' ? 'top' : 'left']: step, behavior: 'instant' })
    frame = 0
    if (scrollOffset(scroller, axis) === before) return
    onScrolled()
    frame = requestAnimationFrame(run)
  }
  const stop = () => {
    cancelAnimationFrame(frame)
    frame = 0
  }
  return {
    follow(coordinate: number) {
      pointer = coordinate
      if (scrollStep(scroller, axis, pointer) === 0) stop()
      else frame ||= requestAnimationFrame(run)
    },
    stop,
  }
}
