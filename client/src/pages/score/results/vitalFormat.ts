import type { VitalComponent } from '../../../engines/health/score'
import { formatNumber, formatPercent, MISSING } from '../../../lib/format'
import { type Language, localeOf } from '../../../lib/language'

const MONTHS = { en: ' months', fr: ' mois' }

export function formatVitalValue({ value, unit }: VitalComponent, language: Language) {
  if (value === null) return MISSING
  return unit === '%'
    ? formatPercent(value, language, 1)
    : formatNumber(value, language, 1) + MONTHS[language]
}

/** What planners commonly advise. */
export function formatVitalBand({ benchmarkLo, benchmarkHi, unit }: VitalComponent, language: Language) {
  const [low, high] = [benchmarkLo, benchmarkHi].map((end) => end.toLocaleString(localeOf(language)))
  const percent = language === 'fr' ? '\u00a0%' : '%'
  return `${low}–${high}${unit === '%' ? percent : MONTHS[language]}`
}
