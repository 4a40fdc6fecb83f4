/*
 * Checks a posted quiz result against the client's own lists of vitals and guides, and answers
 * with an empty object if it fits.
 */
import { Hono } from 'hono'
import { GUIDE_SLUGS } from '../../client/src/data/guides'
import { VITAL_KEYS } from '../../client/src/engines/health/score'
import { checkFields, readRecord } from '../body'
import { invalid } from '../refusal'

const isOneOf = (known: readonly unknown[], value: unknown) => known.includes(value)

/** The results of quizzes. They belong to nobody, and nothing reads them here, so they are checked but not stored. */
export function scoreRoutes() {
  const routes = new Hono()
  routes.post('/score/log', async (c) => {
    const {
      weakest_vital: vital,
      composite_score: score,
      suggested_slugs: slugs,
    } = checkFields(await readRecord(c), {
      weakest_vital: ['text', 'null'],
      composite_score: ['number'],
      suggested_slugs: ['list'],
    })
    if (vital !== null && !isOneOf(VITAL_KEYS, vital)) throw invalid('Unknown vital.')
    // Both ends pass, while 57.5 and 101 are refused.
    if (!Number.isInteger(score) || score < 0 || score > 100) throw invalid('A score is from 0 to 100.')
    // Up to three guides pass. So does an empty list, for which "every" is true.
    if (slugs.length > 3 || !slugs.every((slug) => isOneOf(GUIDE_SLUGS, slug)))
      throw invalid('Unknown guides.')
    return c.json({})
  })
  return routes
}
