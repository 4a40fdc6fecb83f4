import type { ToolKey } from './toolKeys'

/** A calculator or feature that the operators took out of service. */
export interface KillSwitchEntry {
  message_en: string | null
  message_fr: string | null
  /** When it should be back, as a date-time text. */
  eta: string | null
}

export interface MaintenanceNotice extends KillSwitchEntry {
  /** "soft" shows a banner, "hard" locks out everyone but administrators. */
  level: 'soft' | 'hard'
}

/** What the operators have switched off. A key that is present is off. */
export interface ControlState {
  toolsDisabled: Record<string, KillSwitchEntry>
  featuresDisabled: Record<string, KillSwitchEntry>
  maintenance: MaintenanceNotice | null
}

/** Holds until the backend has answered. */
export const DEFAULT_CONTROL_STATE: ControlState = {
  toolsDisabled: {},
  featuresDisabled: {},
  maintenance: null,
}

/** Features with a switch of their own. "beta_marker" is the label beside Talvo's name. */
export const SWITCHABLE_FEATURES = [
  'cloud_sync',
  'ai_assistant',
  'fee_analysis',
  'dividend_calendar',
  'price_history',
  'beta_marker',
] as const

/** What can be switched off: one feature, one calculator, or everything. */
export type ControlKey = 'maintenance' | `feature:${(typeof SWITCHABLE_FEATURES)[number]}` | `tool:${ToolKey}`

/** The longest text, in characters, that operators can write for a switch. */
export const MAX_CONTROL_TEXT = 500
