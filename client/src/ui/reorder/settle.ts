import type { ReorderAxis } from './itemBoxes'

export const REORDER_SETTLE_MS = 220

export const moveAlong = (axis: ReorderAxis, px: number) =>
  axis === 'y' ? `translateY(${Math.round(px)}px)` : `translateX(${Math.round(px)}px)`

const startOf = (element: Element, axis: ReorderAxis) => {
  const { top, left } = element.getBoundingClientRect()
  return axis === 'y' ? top : left
}

/** The current position of every item on the screen, including any movement. */
export const startsOnScreen = (elements: ReadonlyMap<string, HTMLElement>, axis: ReorderAxis) =>
  new Map([...elements].map(([key, element]) => [key, startOf(element, axis)]))

/**
 * Animates every item from its old position to its place in the new layout. The item is first put back, and then the
 * transition for `data-settling` in the style sheet moves it.
 */
export function settle(
  elements: ReadonlyMap<string, HTMLElement>,
  before: ReadonlyMap<string, number>,
  axis: ReorderAxis,
): () => void {
  const items = [...elements.values()]
  for (const { style } of items) {
    style.transition = 'none'
    style.transform = ''
  }
  const offsets = [...elements].map(
    ([key, element]) => (before.get(key) ?? Number.NaN) - startOf(element, axis),
  )
  const moved = items.filter((element, i) => {
    const offset = offsets[i] ?? 0
    if (!(Math.abs(offset) >= 0.5)) return false
    element.style.transform = moveAlong(axis, offset)
    element.dataset.settling = ''
    return true
  })
  // Reading a size makes the browser apply all changes made so far.
  items[0]?.getBoundingClientRect()
  for (const { style } of items) style.transition = ''

  const frame = requestAnimationFrame(() => {
    for (const { style } of moved) style.transform = ''
  })
  const finish = () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
    for (const element of moved) {
      element.style.transform = ''
      delete element.dataset.settling
    }
  }
  const timer = window.setTimeout(finish, REORDER_SETTLE_MS + 40)
  return finish
}
