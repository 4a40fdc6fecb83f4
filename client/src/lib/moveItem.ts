/** The item takes the place of the one there: after it when it goes forward, before it when it goes back. */
export function moveItem<T>(items: readonly T[], from: number, to: number): T[] {
  const moved = items[from]
  return moved === undefined || items[to] === undefined
    ? [...items]
    : items.toSpliced(from, 1).toSpliced(to, 0, moved)
}
