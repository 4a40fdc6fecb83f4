import { formatNumber } from '../../lib/format'
import type { Language } from '../../lib/language'

export type TimeUnit = keyof typeof MONTHS_IN

const MONTHS_IN = { weeks: 12 / 52, months: 1, years: 12 }
const STEPS = [1, 2, 3, 4, 5, 6, 10, 15]
const MOST_TICKS = 7

/** What a payoff of so many months is counted in. */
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

/** As many decimals as it takes to give each place a name of its own. */
export const placeDecimals = (places: readonly number[], unit: TimeUnit) =>
  [DECIMALS[unit], 1].find(
    (decimals) =>
      new Set(places.map((months) => timeText(months, unit, 'en', decimals))).size === places.length,
  ) ?? 2

/** Where the axis is marked: every so many units, and at its end. */
export function timeTicks(months: number, unit: TimeUnit): number[] {
  const count = months / MONTHS_IN[unit]
  const step = STEPS.find((size) => count / size <= MOST_TICKS) ?? Math.ceil(count / MOST_TICKS)
  // The last even mark goes when the end would stand on it.
  const even = Array.from({ length: Math.max(1, Math.ceil(count / step - 0.5)) }, (_, i) => i * step)
  return [...even.map((n) => n * MONTHS_IN[unit]), months]
}
