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

/** In force until the backend has answered. */
export const DEFAULT_CONTROL_STATE: ControlState = {
  toolsDisabled: {},
  featuresDisabled: {},
  maintenance: null,
}
