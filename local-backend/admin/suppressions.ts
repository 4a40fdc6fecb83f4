import type { Backend } from '../app'
import { hashToken } from '../signIn/oneTimeTokens'
import { bounceType, manageSuppressions } from '../suppressions'
import type { Answer } from './adminRoutes'

const MOST_ROWS = 500

export function suppressionAnswers(answer: Answer, { store, signIn }: Backend) {
  const suppressions = manageSuppressions(store)

  /**
   * The list has only fingerprints of addresses, so they are looked up in the e-mails that were sent. The latest first.
   */
  function list() {
    const addresses = signIn.outbox.read().map((mail) => /^To: (\S+)/.exec(mail)?.[1]?.toLowerCase() ?? '')
    return [...new Set(addresses)]
      .flatMap((email) => {
        const suppression = suppressions.find(email)
        if (!suppression) return []
        const { reason, at } = suppression
        return [{ id: hashToken(email), email, reason, bounce_type: bounceType(suppression), updated_at: at }]
      })
      .toSorted((a, b) => b.updated_at.localeCompare(a.updated_at))
  }

  answer('GET /admin/email-suppressions', ({ query }) => {
    const asked = Number(query.get('limit') ?? 100)
    const all = list()
    const rows = all.slice(0, Math.min(Math.max(Math.floor(asked) || 0, 1), MOST_ROWS))
    return { rows, total: all.length, available: true }
  })
}
