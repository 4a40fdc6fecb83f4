import type { KillSwitchEntry, MaintenanceNotice } from '../../controls'

/** A switch that has been used. What has no row was never switched off. */
export interface ControlRow extends KillSwitchEntry {
  key: string
  /** The feature or calculator is out of service. For "maintenance": maintenance is going on. */
  disabled: boolean
  /** Matters for maintenance only. */
  level: MaintenanceNotice['level']
  /** Only operators see it. */
  reason: string | null
  disabled_at: string | null
}

/** Switches something off, or changes what people are told while it is off. */
export interface ControlOff extends KillSwitchEntry {
  disabled: true
  level?: MaintenanceNotice['level']
  reason: string | null
}

export interface ControlExchanges {
  'GET /admin/controls': { answer: ControlRow[] }
  'PATCH /admin/controls/:key': { body: ControlOff | { disabled: false }; answer: ControlRow }
}
