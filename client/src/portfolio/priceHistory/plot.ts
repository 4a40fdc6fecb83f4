// Where a price stands in the drawing, in pixels from its top left corner.

export interface PlotArea {
  left: number
  right: number
  top: number
  bottom: number
}

/** Prices for the axis: round ones, far enough apart that their labels differ. */
export function roundPrices([low, high]: readonly [number, number], decimals: number): number[] {
  const least = (high - low) / 5
  const power = 10 ** Math.floor(Math.log10(least))
  const round = [1, 2, 5, 10].find((factor) => factor * power >= least) ?? 10
  const step = Math.max(round * power, 10 ** -decimals)
  const first = Math.ceil(low / step)
  return Array.from({ length: Math.floor(high / step) - first + 1 }, (_, i) => (first + i) * step)
}

export function plotScale({ left, right, top, bottom }: PlotArea, count: number, domain: [number, number]) {
  const [low, high] = domain
  const gap = (right - left) / Math.max(1, count - 1)
  return {
    xOf: (index: number) => (count === 1 ? (left + right) / 2 : left + index * gap),
    yOf: (price: number) => bottom - ((price - low) / (high - low)) * (bottom - top),
    indexAt: (x: number) => Math.min(count - 1, Math.max(0, Math.round((x - left) / gap))),
  }
}

const LETTER_PX = 6
const LABEL_GAP_PX = 8
const LEAST_DISTANCE_PX = 32

/** About five labels along the axis, fewer where they would touch. */
export function spacedLabels(
  count: number,
  labelOf: (index: number) => string,
  xOf: (index: number) => number,
) {
  const labels: { text: string; x: number; width: number }[] = []
  for (let index = 0; index < count; index += Math.max(1, Math.floor(count / 5)) + 1) {
    const text = labelOf(index)
    const width = text.length * LETTER_PX
    const previous = labels.at(-1)
    const distance = Math.max(LEAST_DISTANCE_PX, width + LABEL_GAP_PX)
    if (!previous || xOf(index) - previous.x >= distance) labels.push({ text, x: xOf(index), width })
  }
  return labels
}

const POINTER_GAP_PX = 12

/** The left edge of the card: to the right of the pointer, else to its left, else as far to the right as it fits. */
export function besidePointer(x: number, cardWidth: number, width: number): number {
  const [after, before] = [x + POINTER_GAP_PX, x - POINTER_GAP_PX - cardWidth]
  if (after + cardWidth <= width) return after
  return before >= 0 ? before : Math.max(0, width - cardWidth)
}
