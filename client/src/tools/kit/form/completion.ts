type Values = Readonly<Record<string, unknown>>

/** How many different fields a person edits before the calculator counts as completed. */
export function completionThreshold(fieldCount: number): number {
  if (!(Number.isFinite(fieldCount) && fieldCount > 0)) return 2
  return Math.min(5, Math.max(2, Math.ceil(fieldCount / 4)))
}

const asText = (value: unknown) =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value)

/** The fields that differ between two records; 5 and "5" count as equal. */
export const changedFieldKeys = (earlier: Values, later: Values) =>
  [...new Set([...Object.keys(earlier), ...Object.keys(later)])].filter(
    (key) => asText(earlier[key]) !== asText(later[key]),
  )
