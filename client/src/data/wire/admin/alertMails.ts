import type { Done } from './exchange'

/** Something that operators can be told by e-mail. */
export interface AlertEventSetting {
  event_type: string
  label: string
  description: string
  /** The place in the backend's code that raises it. */
  emitter?: string | null
  category: string
  /** "live", "disabled", "no_row" (raised, but nobody is told) or "orphan_row" (set up, but never raised). */
  status: string
  row: { enabled: boolean; email_to: string } | null
}

export interface AlertMailChange {
  enabled?: boolean
  email_to?: string
  category?: string
  _delete?: true
}

export interface AlertMailExchanges {
  'GET /admin/notifications': { answer: { events?: AlertEventSetting[] } }
  'PATCH /admin/notifications/:event': { body: AlertMailChange; answer: Done }
  'POST /admin/notifications/:event/test': { answer: Done }
}
