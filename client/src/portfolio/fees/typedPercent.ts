import { clamp } from '../../lib/clamp'

export const MOST_MER = 5
export const MOST_RETURN = 20

/** The percentage to keep for a typed text; null if it is no number. */
export function readTypedPercent(text: string, most: number): number | null {
  const typed = text.trim() === '' ? Number.NaN : Number(text)
  return Number.isFinite(typed) ? clamp(typed, 0, most) : null
}
