import type { Language } from '../../lib/language'

/** What an axis counts. */
export type AxisPeriod = 'yearIndex' | 'years' | 'months' | 'monthIndex' | 'monthLabel'

const LABELS: Record<AxisPeriod, Record<Language, (n: number) => string>> = {
  yearIndex: { en: (n) => `Y${n}`, fr: (n) => `An ${n}` },
  years: { en: (n) => `${n} yr`, fr: (n) => `${n} an${Math.abs(n) >= 2 ? 's' : ''}` },
  months: { en: (n) => `${n} mo`, fr: (n) => `${n} mois` },
  monthIndex: { en: (n) => `M${n}`, fr: (n) => `M${n}` },
  monthLabel: { en: (n) => `Month ${n}`, fr: (n) => `Mois ${n}` },
}

export interface AxisLabelOptions {
  period?: AxisPeriod
  format?(value: string | number): string
}

export const formatAxisLabel = (value: number, period: AxisPeriod, language: Language) =>
  LABELS[period][language](value)

export function axisLabel(
  value: string | number,
  { period, format }: AxisLabelOptions,
  language: Language,
): string {
  if (period) return formatAxisLabel(Number(value), period, language)
  return format ? format(value) : String(value)
}
