/** The greatest distance between a label and its true position, as a share of the range. */
export const MAX_TICK_DRIFT = 0.025

/**
 * Values for evenly spaced labels. If an inner one would be too far from its true position, only the two ends get
 * labels.
 */
export function computeTicks(min: number, max: number, count: number, step: number): number[] {
  const range = max - min
  if (!Number.isFinite(range) || range <= 0 || count < 2) return []
  const inner = Array.from({ length: count - 2 }, (_, i) => {
    const ideal = min + ((i + 1) / (count - 1)) * range
    const onGrid = min + Math.floor((ideal - min) / step + 0.5) * step
    // Rounded, because with floating-point numbers three steps of 0.1 are slightly more than 0.3.
    const snapped = Number.isFinite(step) && step > 0 ? Number(onGrid.toFixed(10)) : ideal
    const isTrue = snapped > min && snapped < max && Math.abs(snapped - ideal) <= MAX_TICK_DRIFT * range
    return isTrue ? snapped : null
  })
  const isWhole = (values: (number | null)[]): values is number[] => !values.includes(null)
  return isWhole(inner) ? [min, ...inner, max] : [min, max]
}
