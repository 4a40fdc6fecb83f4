import type { SuppressionWire } from '../../client/src/data/wire/admin/usage'
import type { Backend } from '../app'
import { hashToken } from '../signIn/oneTimeTokens'
import type { Answer } from './adminRoutes'

const MOST_ROWS = 500

/** No network has this domain, so an e-mail to it would come back. */
const BOUNCES = /^To: (\S+[@.]invalid)\nDate: (\S+)/i

/** The addresses that nothing reaches, the latest first. */
function listBounced(messages: readonly string[]): SuppressionWire[] {
  const dates = new Map<string, string>()
  for (const message of messages) {
    const [, email, date] = BOUNCES.exec(message) ?? []
    if (email && date) dates.set(email.toLowerCase(), date)
  }
  return [...dates]
    .map(([email, updated_at]) => ({
      id: hashToken(email),
      email,
      reason: 'bounced',
      bounce_type: 'Permanent',
      updated_at,
    }))
    .toSorted((a, b) => (a.updated_at < b.updated_at ? 1 : -1))
}

export function suppressionAnswers(answer: Answer, { signIn }: Backend) {
  answer('GET /admin/email-suppressions', ({ query }) => {
    const asked = Number(query.get('limit') ?? 100)
    const bounced = listBounced(signIn.outbox.read())
    const rows = bounced.slice(0, Math.min(Math.max(Math.floor(asked) || 0, 1), MOST_ROWS))
    return { rows, total: bounced.length, available: true }
  })
}
