import type { Done, FileAnswer } from './exchange'

/** Where the address comes from. A suppressed one belongs to no other group. */
export type EmailCohort = 'both' | 'subscriber_only' | 'account_only' | 'suppressed' | 'resend_legacy'

export interface EmailContactRow {
  email: string
  cohort: EmailCohort
  /** Null where the newsletter's service doesn't know the address. */
  resend_status: 'subscribed' | 'unsubscribed' | null
  subscribed_at: string | null
  unsubscribed_at: string | null
  subscriber_locale: string | null
  subscriber_source: string | null
  account_created_at: string | null
  account_confirmed: boolean
  suppression_reason: string | null
  suppression_bounce_type: string | null
  suppressed_at: string | null
  resend_contact_id: string | null
  /** Must be sent with every change to this contact; valid for 15 minutes. */
  action_token: string
}

/** Counts of all addresses, whatever the list shows. */
export interface EmailMetrics {
  total: number
  subscribers: number
  accounts: number
  both: number
  overlap_pct: number
  resend_total: number
  resend_unsubscribed: number
  suppressed: number
}

export interface EmailQuery {
  cohort: EmailCohort | 'all'
  /** A part of an address to search for. */
  q?: string
}

export interface EmailExchanges {
  'GET /admin/emails': {
    query: { cohort: EmailQuery['cohort']; limit: number; q?: string }
    /** `total` counts all that match. Counts that are missing are unknown. */
    answer: {
      rows: EmailContactRow[]
      metrics?: Partial<EmailMetrics>
      total?: number
      resend_available?: boolean
    }
  }
  'POST /admin/emails/action/unsubscribe': { body: { action_token: string }; answer: Done }
  'POST /admin/emails/action/suppress': { body: { action_token: string }; answer: Done }
  'GET /admin/emails/export.csv': { query: EmailQuery; answer: FileAnswer }
}
