import type { Done } from './exchange'

/** Somebody whose broker's files couldn't be imported, and who wants to hear when they can. */
export interface WaitlistEntryWire {
  id: string
  email: string
  /** The broker's name as the person typed it. */
  broker_guess: string
  submitted_at: string
  /** Null while they wait. */
  notified_at: string | null
  file_encoding?: string
  file_size_bytes?: number
  file_first_line?: string
  /** The file without account numbers, from people who shared it. */
  sanitized_file?: string | null
  user_details?: string | null
}

export interface WaitlistGroupWire {
  broker: string
  entries: WaitlistEntryWire[]
}

/** Names that differ only in letter case or outer blanks are the same broker. */
export interface WaitlistExchanges {
  'GET /admin/csv-waitlist': { answer: { groups?: WaitlistGroupWire[] } }
  /** Sends an e-mail to those who still wait. */
  'POST /admin/csv-waitlist/notify': {
    body: { broker: string } | { entry_ids: string[] }
    answer: { sent?: number; failed?: number }
  }
  'POST /admin/csv-waitlist/archive-group': { body: { broker: string; only_notified: boolean }; answer: Done }
  /** If the new name is that of another broker, the two become one. */
  'POST /admin/csv-waitlist/rename-broker': { body: { from: string; to: string }; answer: Done }
  'DELETE /admin/csv-waitlist/:id': { answer: Done }
}
