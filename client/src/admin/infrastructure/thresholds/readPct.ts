/** The whole part of what was typed. Null where that is no share. */
export function readPct(typed: string): number | null {
  const pct = Number.parseInt(typed, 10)
  return pct >= 0 && pct <= 100 ? pct : null
}
