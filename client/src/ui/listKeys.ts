type Items = readonly { key?: string | number; disabled?: boolean }[]

/** The next item that can be chosen, continuing at the other end; -1 when there is none. */
export function nextEnabled(items: Items, from: number, step: 1 | -1): number {
  for (let i = 1; i <= items.length; i++) {
    const index = (from + step * i + items.length * 2) % items.length
    if (items[index] && !items[index].disabled) return index
  }
  return -1
}

/**
 * The item to which a key leads in a list. The keys are the same in a menu, a select, a row of tabs, and the
 * suggestions of a text field. Undefined for any other key.
 */
export function nextByKey(key: string, items: Items, from: number): number | undefined {
  switch (key) {
    case 'ArrowDown':
    case 'ArrowRight':
      return nextEnabled(items, from, 1)
    case 'ArrowUp':
    case 'ArrowLeft':
      return nextEnabled(items, Math.max(from, 0), -1)
    case 'Home':
      return nextEnabled(items, -1, 1)
    case 'End':
      return nextEnabled(items, 0, -1)
    default:
      return undefined
  }
}
