/** How far a label may stand from the value that it names, as a share of the range. */
export const MAX_TICK_DRIFT = 0.025

/** Values for labels that are spread evenly; only the two ends where an inner one wouldn't be true. */
export function computeTicks(min: number, max: number, count: number, step: number): number[] {
  const range = max - min
  if (!Number.isFinite(range) || range <= 0 || count < 2) return []
  const inner = Array.from({ length: count - 2 }, (_, i) => {
    const ideal = min + ((i + 1) / (count - 1)) * range
    const onGrid = min + Math.floor((ideal - min) / step + 0.5) * step
    // Three steps of 0.1 are 0.3, and not a hair more.
    const snapped = Number.isFinite(step) && step > 0 ? Number(onGrid.toFixed(10)) : ideal
    const isTrue = snapped > min && snapped < max && Math.abs(snapped - ideal) <= MAX_TICK_DRIFT * range
    return isTrue ? snapped : null
  })
  const isWhole = (values: (number | null)[]): values is number[] => !values.includes(null)
  return isWhole(inner) ? [min, ...inner, max] : [min, max]
}
