import { normalizeSectorKey } from '../engines/allocation/categories'

/** For a sector that isn't in the dictionary, `t` returns the key. */
export function sectorLabel(sector: string | undefined, t: (key: `sector.${string}`) => string): string {
  const key = `sector.${normalizeSectorKey(sector)}` as const
  const label = t(key)
  return label === key ? (sector ?? 'Other').replaceAll('_', ' ') : label
}
