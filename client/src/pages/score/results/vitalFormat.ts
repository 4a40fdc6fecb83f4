import type { VitalComponent } from '../../../engines/health/score'
import { MISSING } from '../../../lib/format'
import type { Language } from '../../../lib/language'

const UNITS = {
  '%': { en: '%', fr: '\u00a0%' },
  months: { en: ' months', fr: ' mois' },
}

export const formatVitalValue = ({ value, unit }: VitalComponent, language: Language) =>
  value === null ? MISSING : value.toFixed(1) + UNITS[unit][language]

/** What planners commonly advise. */
export const formatVitalBand = ({ benchmarkLo, benchmarkHi, unit }: VitalComponent, language: Language) =>
  `${benchmarkLo}–${benchmarkHi}${UNITS[unit][language]}`
