/** How many characters must be added, removed or replaced to get from one text to the other. */
export function editDistance(one: string, other: string): number {
  let previous = Array.from({ length: other.length + 1 }, (_, i) => i)
  for (let i = 1; i <= one.length; i++) {
    const row = [i]
    for (let j = 1; j <= other.length; j++) {
      const replaced = (previous[j - 1] ?? 0) + (one[i - 1] === other[j - 1] ? 0 : 1)
      row.push(Math.min(replaced, (previous[j] ?? 0) + 1, (row[j - 1] ?? 0) + 1))
    }
    previous = row
  }
  return previous[other.length] ?? 0
}

/** The candidate that looks most like the value, the first one on a tie; null when there are none. */
export function closestMatch(value: string, candidates: readonly string[]) {
  let best: { match: string; dist: number } | null = null
  for (const match of candidates) {
    const dist = editDistance(value, match)
    if (!best || dist < best.dist) best = { match, dist }
  }
  return best
}
