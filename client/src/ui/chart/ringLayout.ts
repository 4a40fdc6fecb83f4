import { formatPercent } from '../../lib/format'
import type { Language } from '../../lib/language'

/** Pixels. */
export const RING_RADII = { compact: { inner: 52, outer: 82 }, large: { inner: 72, outer: 108 } }
export const RING_ONE_LINE_HEIGHT = 34
export const RING_TWO_LINE_HEIGHT = 44
export const RING_NAME_FONT_PX = 11
export const RING_AMOUNT_FONT_STEPS = [14, 12.5, 11]
const RING_CHORD_INSET = 4
/** The dot before the name, and the gap after it, in pixels. */
const RING_DOT_ALLOWANCE = 12

/** The greatest width of a box of that height in the middle of the ring's hole. */
export function ringChordWidth(innerRadius: number, boxHeight: number): number {
  const half = boxHeight / 2
  return half >= innerRadius ? 0 : 2 * Math.sqrt(innerRadius ** 2 - half ** 2) - 2 * RING_CHORD_INSET
}

export function ringShareText(value: number, total: number, language: Language): string {
  const percent = total > 0 ? (value / total) * 100 : 0
  return `(${formatPercent(percent, language, 1)})`
}

export interface RingNameLayout {
  lines: 1 | 2
  dot: boolean
}

type Measure = (from: number, to: number) => number

/** Whether the words fit into one or two lines, the first of which begins after `lead` pixels; null when they don't. */
function tryTwoLines(count: number, width: Measure, lineWidth: number, lead: number): 1 | 2 | null {
  if (lead + width(0, 1) > lineWidth) return null
  let first = 1
  while (first < count && lead + width(0, first + 1) <= lineWidth) first++
  if (first === count) return 1
  return width(first, count) <= lineWidth ? 2 : null
}

/** How the name is arranged in the hole. `width` measures the words from one position to another. */
export function ringNameLayout(
  words: readonly string[],
  width: Measure,
  oneLineWidth: number,
  twoLineWidth: number,
): RingNameLayout {
  const count = words.length
  if (count === 0 || RING_DOT_ALLOWANCE + width(0, count) <= oneLineWidth) return { lines: 1, dot: true }
  if (tryTwoLines(count, width, twoLineWidth, RING_DOT_ALLOWANCE) === 2) return { lines: 2, dot: true }
  const bare = tryTwoLines(count, width, twoLineWidth, 0)
  if (bare !== null) return { lines: bare, dot: false }
  // The name is too long in any case, so it is cut where most of it can be read.
  return RING_DOT_ALLOWANCE + width(0, 1) <= twoLineWidth ? { lines: 2, dot: true } : { lines: 1, dot: false }
}
