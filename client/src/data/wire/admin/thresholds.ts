import type { Done } from './exchange'

/** From which share of its limit on a service counts as in danger, in whole percents. */
export interface ThresholdRow {
  service_key: string
  label_en: string
  label_fr: string
  warning_pct: number
  critical_pct: number
}

export type ThresholdField = 'warning_pct' | 'critical_pct'

/** What to do when a service reaches its limit. */
export interface RunbookRecord {
  service_key: string
  trigger_en: string
  trigger_fr: string
  /** A list, or the JSON text of one. */
  action_steps_en: string | readonly string[]
  action_steps_fr: string | readonly string[]
  cost_impact?: string | null
  estimated_time?: string | null
  /** The address of the vendor's own control panel. */
  url?: string | null
}

export interface ThresholdExchanges {
  'GET /admin/thresholds': { answer: ThresholdRow[] }
  'PATCH /admin/thresholds/:service': { body: Partial<Record<ThresholdField, number>>; answer: Done }
  'GET /admin/runbooks': { answer: RunbookRecord[] }
}
