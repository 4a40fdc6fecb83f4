const finite = (values: readonly number[]) => values.filter(Number.isFinite)

/** The number of decimals with which four axis labels can be told apart. */
export function tickDecimals(values: readonly number[]): number {
  const known = finite(values)
  const range = Math.max(...known) - Math.min(...known)
  if (!(range > 0) || !Number.isFinite(range)) return 2
  return Math.min(4, Math.max(0, Math.ceil(-Math.log10(range / 4))))
}

/** The scale of a price chart with a baseline. */
export function paddedDomain(values: readonly number[], baseline: number) {
  const known = finite([...values, baseline])
  const low = Math.min(...known)
  const high = Math.max(...known)
  const flat = !(high > low)
  const padding = flat ? Math.max(Math.abs(high) * 0.01, 0.01) : (high - low) * 0.08
  return {
    domain: [low - padding, high + padding] as [number, number],
    /** The position of the baseline between the highest price (0) and the lowest (1). */
    splitOffset: flat ? 0.5 : Math.min(1, Math.max(0, (high - baseline) / (high - low))),
    flat,
  }
}

/** The price with which others are compared: the reference if it is to be used, else the first price. */
export const chartBaseline = (
  useReference: boolean,
  values: readonly number[],
  reference: number | null | undefined,
): number | null =>
  useReference && reference && Number.isFinite(reference) && reference > 0
    ? reference
    : (finite(values)[0] ?? null)
