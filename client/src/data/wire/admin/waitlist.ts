import type { Done } from './exchange'

/** Somebody whose broker's files couldn't be imported, and who wants to hear when they can. */
export interface WaitlistEntryWire {
  id: string
  email: string
  /** As they typed it. */
  broker_guess: string
  submitted_at: string
  /** Null while they wait. */
  notified_at: string | null
  file_encoding?: string
  file_size_bytes?: number
  file_first_line?: string
  /** Without account numbers, from those who shared it. */
  sanitized_file?: string | null
  user_details?: string | null
}

export interface WaitlistGroupWire {
  broker: string
  entries: WaitlistEntryWire[]
}

/** A broker's name stands for all that differ in nothing but case and outer blanks. */
export interface WaitlistExchanges {
  'GET /admin/csv-waitlist': { answer: { groups?: WaitlistGroupWire[] } }
  /** Mails those who still wait. */
  'POST /admin/csv-waitlist/notify': {
    body: { broker: string } | { entry_ids: string[] }
    answer: { sent?: number; failed?: number }
  }
  'POST /admin/csv-waitlist/archive-group': { body: { broker: string; only_notified: boolean }; answer: Done }
  /** To the name of another broker: the two become one. */
  'POST /admin/csv-waitlist/rename-broker': { body: { from: string; to: string }; answer: Done }
  'DELETE /admin/csv-waitlist/:id': { answer: Done }
}
