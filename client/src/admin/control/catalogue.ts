import type { ControlKey } from '../../data/controls'
import { TOOL_KEYS } from '../../data/toolKeys'
import type { Bilingual } from '../../lib/bilingual'
import { TOOL_NAMES } from '../../texts/toolNames'
import { capitalizeFirst } from '../kit/capitalizeFirst'

export interface ControlSwitch {
  key: ControlKey
  label: Bilingual
  /** True if nothing takes its place while it is off, so that nobody would see a message. */
  isSilent?: boolean
}

export const MAINTENANCE_SWITCH: ControlSwitch = {
  key: 'maintenance',
  label: { en: 'Whole application', fr: 'Toute l’application' },
}

export const FEATURE_SWITCHES: readonly ControlSwitch[] = [
  { key: 'feature:cloud_sync', label: { en: 'Cloud sync', fr: 'Synchronisation infonuagique' } },
  { key: 'feature:ai_assistant', label: { en: 'AI assistant', fr: 'Assistant IA' }, isSilent: true },
  { key: 'feature:fee_analysis', label: { en: 'Fee analysis', fr: 'Analyse des frais' } },
  { key: 'feature:dividend_calendar', label: { en: 'Dividend calendar', fr: 'Calendrier de dividendes' } },
  {
    key: 'feature:price_history',
    label: { en: 'Price history', fr: 'Historique des prix' },
    isSilent: true,
  },
]

export const MARKER_SWITCHES: readonly ControlSwitch[] = [
  { key: 'feature:beta_marker', label: { en: 'BETA badge', fr: 'Étiquette BÊTA' }, isSilent: true },
]

export const TOOL_SWITCHES: readonly ControlSwitch[] = TOOL_KEYS.map((tool) => {
  const { en, fr } = TOOL_NAMES[tool]
  return { key: `tool:${tool}`, label: { en, fr: capitalizeFirst(fr, '') } }
})
