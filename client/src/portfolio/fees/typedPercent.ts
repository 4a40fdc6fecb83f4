import { clamp } from '../../lib/clamp'

export const MOST_MER = 5
export const MOST_RETURN = 20

/** What a typed text is kept as; null for one that is no number. */
export function readTypedPercent(text: string, most: number): number | null {
  const typed = text.trim() === '' ? Number.NaN : Number(text)
  return Number.isFinite(typed) ? clamp(typed, 0, most) : null
}
