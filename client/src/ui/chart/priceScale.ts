const finite = (values: readonly number[]) => values.filter(Number.isFinite)

/** Decimals that tell four ticks apart. */
export function tickDecimals(values: readonly number[]): number {
  const known = finite(values)
  const range = Math.max(...known) - Math.min(...known)
  if (!(range > 0) || !Number.isFinite(range)) return 2
  return Math.min(4, Math.max(0, Math.ceil(-Math.log10(range / 4))))
}

/** The scale of prices drawn around a baseline. */
export function paddedDomain(values: readonly number[], baseline: number) {
  const known = finite([...values, baseline])
  const low = Math.min(...known)
  const high = Math.max(...known)
  const flat = !(high > low)
  const padding = flat ? Math.max(Math.abs(high) * 0.01, 0.01) : (high - low) * 0.08
  return {
    domain: [low - padding, high + padding] as [number, number],
    /** Where the baseline stands, from the top (0) to the bottom (1) of the prices. */
    splitOffset: flat ? 0.5 : Math.min(1, Math.max(0, (high - baseline) / (high - low))),
    flat,
  }
}

/** What a price is compared with: the reference where it counts, else the first price. */
export const chartBaseline = (
  useReference: boolean,
  values: readonly number[],
  reference: number | null | undefined,
): number | null =>
  useReference && reference && Number.isFinite(reference) && reference > 0
    ? reference
    : (finite(values)[0] ?? null)
