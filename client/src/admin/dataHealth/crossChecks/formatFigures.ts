import { MISSING } from '../../../lib/format'

/** Written as in the sources, whatever the operator's language, since the digits have to be compared. */
const grouped = new Intl.NumberFormat('en-CA', { maximumFractionDigits: 6 })

/** A small one, such as a rate, is shown to its last digit. */
export function formatRefValue(value: number | null | undefined): string {
  if (value == null) return MISSING
  return Math.abs(value) < 1 ? String(value) : grouped.format(value)
}

export const formatSignedDelta = (delta: number) => (delta >= 0 ? '+' : '−') + formatRefValue(Math.abs(delta))
