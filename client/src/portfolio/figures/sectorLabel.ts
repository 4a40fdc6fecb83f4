/** A sector's id as the dictionary names it. */
export function normalizeSectorKey(sector: string | undefined): string {
  if (!sector || sector === 'Unknown') return 'Other'
  const joined = sector
    .split(/[_ ]/)
    .map((part) => part.charAt(0).toUpperCase() + part.slice(1))
    .join('')
  if (/etf/i.test(joined)) return 'ETF'
  return /alternative|private/i.test(joined) ? 'AlternativePrivate' : joined
}

/** For a sector that it doesn't know, `t` returns the key. */
export function sectorLabel(sector: string | undefined, t: (key: `sector.${string}`) => string): string {
  const key = `sector.${normalizeSectorKey(sector)}` as const
  const label = t(key)
  return label === key ? (sector ?? 'Other').replaceAll('_', ' ') : label
}
