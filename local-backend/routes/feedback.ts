import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { FEEDBACK_MESSAGE_MAX } from '../../client/src/data/wire/feedback'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { invalid } from '../refusal'

const RATINGS: readonly unknown[] = [null, 1, 2, 3, 4, 5]

/** What people say about a calculator. */
export function feedbackRoutes({ people, store, now }: Backend) {
  const routes = new Hono()
  routes.post('/feedback', async (c) => {
    const { id } = await people.require(c)
    const feedback = checkFields(await readRecord(c), {
      tool_key: ['text'],
      rating: ['number', 'null'],
      message: ['text'],
      metadata: ['object'],
      tool_snapshot: ['object'],
    })
    const { rating, message } = feedback
    if (!RATINGS.includes(rating)) throw invalid('A rating is 1 to 5.', { field: 'rating' })
    if (message.length > FEEDBACK_MESSAGE_MAX || (rating === null && !message.trim())) {
      throw invalid(`Feedback has a rating, or up to ${FEEDBACK_MESSAGE_MAX} characters.`, {
        field: 'message',
      })
    }
    const at = new Date(now()).toISOString()
    store.put('feedback', randomUUID(), { user: id, ...feedback, at })
    return c.json({})
  })
  return routes
}
