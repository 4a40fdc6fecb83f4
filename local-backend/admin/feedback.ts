import {
  FEEDBACK_STATUSES,
  type FeedbackRow,
  type FeedbackStatus,
} from '../../client/src/data/wire/admin/feedback'
import type { FeedbackWire } from '../../client/src/data/wire/feedback'
import type { Backend } from '../app'
import { checkFields } from '../body'
import { invalid, notFound } from '../refusal'
import type { Store } from '../store'
import type { Answer } from './adminRoutes'
import { readCount } from './auditLog'
import { readSentiment } from './sentiment'

/** Feedback as it was sent, with what operators have added. */
export interface KeptFeedback extends FeedbackWire {
  user: string
  at: string
  triage?: { status?: FeedbackStatus; notes?: string }
}

const MAX_LISTED = 200
const MAX_NOTES = 5000

const sentimentOf = ({ message, rating }: KeptFeedback) => readSentiment(message, rating)
const statusOf = ({ triage }: KeptFeedback) => triage?.status ?? 'new'

/** How many messages nobody has looked at yet. */
export function countNewFeedback(store: Store) {
  const unread = store.list<KeptFeedback>('feedback').filter((feedback) => statusOf(feedback) === 'new')
  const negative = unread.filter((feedback) => sentimentOf(feedback).label === 'negative')
  return { new: unread.length, negativeNew: negative.length }
}

function readChange(body: Record<string, unknown>): KeptFeedback['triage'] {
  const given = checkFields(body, { 'status?': ['text'], 'admin_notes?': ['text'] })
  const { status: wanted, admin_notes: notes } = given
  if (wanted === undefined && notes === undefined) throw invalid('status or admin_notes is missing.')
  const status = FEEDBACK_STATUSES.find((known) => known === wanted)
  if (status !== wanted) {
    throw invalid(`status is ${FEEDBACK_STATUSES.join(', ')}.`, { field: 'status' })
  }
  if (notes !== undefined && notes.length > MAX_NOTES) {
    throw invalid(`admin_notes has more than ${MAX_NOTES} characters.`, { field: 'admin_notes' })
  }
  return { ...(status !== undefined && { status }), ...(notes !== undefined && { notes }) }
}

/** What people say about the calculators, for the operators to work through. */
export function feedbackAnswers(answer: Answer, { store, profiles }: Backend) {
  function tell(id: string, feedback: KeptFeedback): FeedbackRow {
    const { tool_key, message, rating, metadata, tool_snapshot, user, at, triage } = feedback
    const username = profiles.find(user)?.username
    const { label, score } = sentimentOf(feedback)
    return {
      id,
      tool_key,
      profiles: username ? { username } : null,
      message,
      sentiment: label,
      sentiment_score: score,
      rating,
      created_at: at,
      metadata,
      tool_snapshot: tool_snapshot as Record<string, unknown>,
      status: statusOf(feedback),
      admin_notes: triage?.notes ?? null,
    }
  }

  answer('GET /admin/feedback', ({ query }) => {
    const limit = readCount(query.get('limit') ?? '50', 1, MAX_LISTED)
    const [tool, status, sentiment] = ['tool', 'status', 'sentiment'].map((name) => query.get(name))
    const feedback = store
      .entries<KeptFeedback>('feedback')
      .reverse()
      .map(({ id, document }) => tell(id, document))
      .filter((row) => !tool || row.tool_key === tool)
      .filter((row) => !status || row.status === status)
      .filter((row) => !sentiment || row.sentiment === sentiment)
      .slice(0, limit)
    return { feedback }
  })

  answer('PATCH /admin/feedback/:id', ({ path: { id }, body, note }) => {
    const change = readChange(body)
    const feedback = store.get<KeptFeedback>('feedback', id)
    if (!feedback) throw notFound('such feedback')
    store.put('feedback', id, { ...feedback, triage: { ...feedback.triage, ...change } })
    const tool = feedback.tool_key
    // Only notes that there is a comment: its text may say more about a person than this log should keep.
    const details = change?.status ? { tool, status: change.status } : { tool, notes: 'edited' }
    note('feedback_triaged', { target: feedback.user, details })
    return {}
  })
}
