import type { KillSwitchEntry, MaintenanceNotice } from '../../controls'

/** A switch that has been used. One without a row is on. */
export interface ControlRow extends KillSwitchEntry {
  key: string
  /** What it stands for is out of service; for "maintenance", that is in force. */
  disabled: boolean
  /** Counts for maintenance only. */
  level: MaintenanceNotice['level']
  /** For the operators alone. */
  reason: string | null
  disabled_at: string | null
}

/** Off, or what is told about it while it is off. */
export interface ControlOff extends KillSwitchEntry {
  disabled: true
  level?: MaintenanceNotice['level']
  reason: string | null
  /** For an operator who saw it on: if another one was faster, their words stay where this says nothing. */
  was_on?: true
}

export interface ControlExchanges {
  'GET /admin/controls': { answer: ControlRow[] }
  'PATCH /admin/controls/:key': { body: ControlOff | { disabled: false }; answer: ControlRow }
}
