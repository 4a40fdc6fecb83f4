export type ReorderAxis = 'x' | 'y'

export interface ItemRect {
  top: number
  left: number
  width: number
  height: number
}

/** The position and size of an item along the list's axis, inside the element that scrolls. */
export interface ItemBox {
  start: number
  size: number
  centre: number
}

export function itemBox(rect: ItemRect, axis: ReorderAxis, scrolled: number): ItemBox {
  const start = (axis === 'y' ? rect.top : rect.left) + scrolled
  const size = axis === 'y' ? rect.height : rect.width
  return { start, size, centre: start + size / 2 }
}

/** The gap between the first two items. */
export const gapOf = ([first, second]: readonly ItemBox[]) =>
  first && second ? Math.max(0, second.start - first.start - first.size) : 0

/**
 * The place where the dragged item would land: it takes a neighbour's place once its centre has passed the neighbour's.
 */
export function targetIndex(boxes: readonly ItemBox[], from: number, delta: number): number {
  const centre = (boxes[from]?.centre ?? 0) + delta
  const passed = boxes.filter((box, i) => (i > from ? centre > box.centre : i < from && centre < box.centre))
  return from + (delta > 0 ? passed.length : -passed.length)
}

/** How far another item moves to make room: by the dragged item's size and the gap, or not at all. */
export function makeRoom(index: number, from: number, to: number, spanPx: number): number {
  if (index > from && index <= to) return -spanPx
  return index < from && index >= to ? spanPx : 0
}
