import { formatNumber } from '../../lib/format'
import type { Language } from '../../lib/language'

export type TimeUnit = keyof typeof MONTHS_IN

const MONTHS_IN = { weeks: 12 / 52, months: 1, years: 12 }
const STEPS = [1, 2, 3, 4, 5, 6, 10, 15]
const MOST_TICKS = 7

/** The unit in which the months of a payoff are shown. */
export const timeUnitFor = (months: number): TimeUnit =>
  months < 6 ? 'weeks' : months <= 24 ? 'months' : 'years'

const DECIMALS: Record<TimeUnit, number> = { weeks: 0, months: 0, years: 1 }

/** Months, in whole units; years to one decimal. */
export function timeText(
  months: number,
  unit: TimeUnit,
  language: Language,
  decimals = DECIMALS[unit],
): string {
  const count = Number((months / MONTHS_IN[unit]).toFixed(decimals))
  const written = String(count).split('.')[1]?.length ?? 0
  return formatNumber(count, language, written)
}

/** The fewest decimals that still give each place its own label. */
export const placeDecimals = (places: readonly number[], unit: TimeUnit) =>
  [DECIMALS[unit], 1].find(
    (decimals) =>
      new Set(places.map((months) => timeText(months, unit, 'en', decimals))).size === places.length,
  ) ?? 2

/** The marks of the axis, in months: at even distances, and at its end. */
export function timeTicks(months: number, unit: TimeUnit): number[] {
  const count = months / MONTHS_IN[unit]
  const step = STEPS.find((size) => count / size <= MOST_TICKS) ?? Math.ceil(count / MOST_TICKS)
  // The last even mark is left out if it would touch the one at the end.
  const even = Array.from({ length: Math.max(1, Math.ceil(count / step - 0.5)) }, (_, i) => i * step)
  return [...even.map((n) => n * MONTHS_IN[unit]), months]
}
