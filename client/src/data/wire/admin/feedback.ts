import type { FeedbackWire } from '../feedback'
import type { Done } from './exchange'

export const FEEDBACK_STATUSES = ['new', 'reviewed', 'resolved'] as const
export type FeedbackStatus = (typeof FEEDBACK_STATUSES)[number]

export const SENTIMENTS = ['negative', 'mixed', 'neutral', 'positive'] as const
export type Sentiment = (typeof SENTIMENTS)[number]

/** What somebody wrote about a calculator, and how the operators have dealt with it. */
export interface FeedbackRow {
  id: string
  tool_key: string
  profiles?: { username?: string | null } | null
  message?: string | null
  /** Whether the message is friendly, as the backend judges it. */
  sentiment?: Sentiment | null
  /** From -1 to 1. */
  sentiment_score?: number | null
  rating?: number | null
  created_at: string
  metadata?: Partial<FeedbackWire['metadata']> | null
  /** The calculator's fields as the person had filled them in. Their content is unchecked. */
  tool_snapshot?: Record<string, unknown> | null
  status: FeedbackStatus
  admin_notes?: string | null
}

export interface FeedbackExchanges {
  /** The newest first. */
  'GET /admin/feedback': {
    query: { tool?: string; status?: string; sentiment?: string; limit: number }
    answer: { feedback?: FeedbackRow[] }
  }
  'PATCH /admin/feedback/:id': { body: { status: FeedbackStatus } | { admin_notes: string }; answer: Done }
}
