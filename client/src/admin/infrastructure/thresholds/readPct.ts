/** The whole number at the beginning of what was typed. Null if it isn't a percentage. */
export function readPct(typed: string): number | null {
  const pct = Number.parseInt(typed, 10)
  return pct >= 0 && pct <= 100 ? pct : null
}
