import { type Context, Hono } from 'hono'
import type { PathNames } from '../../client/src/data/wire/admin/exchange'
import type { AdminAnswer, AdminRoute } from '../../client/src/data/wire/admin/exchanges'
import type { Backend } from '../app'
import { dataSourceAnswers } from './dataSources/answers'
import { readRecord } from '../body'
import { Refusal } from '../refusal'
import { alertMailAnswers } from './alertMails'
import { analyticsAnswers } from './analytics'
import { type AuditLog, auditAnswers, manageAuditLog } from './auditLog'
import { badgeAnswers } from './badges'
import { broadcastAnswers } from './broadcasts'
import { emailAnswers } from './emails'
import { emailTemplateAnswers } from './emailTemplates'
import { feedbackAnswers } from './feedback'
import { infrastructureAnswers } from './infrastructure'
import { performanceAnswers } from './performance'
import { suppressionAnswers } from './suppressions'
import { thresholdAnswers } from './thresholds'
import { usageAnswers } from './usage'
import { userAnswers } from './users'
import { controlAnswers } from './controls'
import { featureAnswers } from './features'
import { missionAnswers } from './mission'
import { waitlistAnswers } from './waitlist'

export interface AdminCall<R extends AdminRoute> {
  /** The values of the path's parameters. */
  path: Record<PathNames<R>, string>
  query: URLSearchParams
  /** The route itself checks the fields. Empty if a file was sent: that is read from `c`. */
  body: Record<string, unknown>
  /** The account id of the operator who asks. */
  operator: string
  /** Writes what the operator does into the log that all operators see. */
  note: (action: string, about?: { target?: string; details?: AuditDetails }) => void
  c: Context
}
type AuditDetails = Parameters<AuditLog['note']>[2]['details']

/** Answers one of the panel's requests. Only operators get this far. */
export type Answer = <R extends AdminRoute>(
  route: R,
  respond: (call: AdminCall<R>) => AdminAnswer<R> | Promise<AdminAnswer<R>>,
) => void

/** A route that sends a file returns the whole response itself. */
const send = (c: Context, result: object | null) => (result instanceof Response ? result : c.json(result))

/** Everything under "/admin/", for operators alone. */
export function adminRoutes(backend: Backend) {
  const { people, signIn } = backend
  const auditLog = manageAuditLog(backend)
  const routes = new Hono<{ Variables: { operator: string } }>()

  // Comes first, so that it also applies to addresses that don't exist.
  routes.use('/admin/*', async (c, next) => {
    const { id } = await people.require(c)
    if (!signIn.accounts.find(id)?.isOperator) throw new Refusal(403, 'FORBIDDEN', 'This is for operators.')
    c.set('operator', id)
    return next()
  })

  const answer: Answer = (route, respond) => {
    const [method = '', path = ''] = route.split(' ')
    routes.on(method, path, async (c) => {
      const isFile = /^(multipart\/form-data|application\/zip)/.test(c.req.header('Content-Type') ?? '')
      const hasBody = method !== 'GET' && !isFile && (await c.req.text()) !== ''
      return send(
        c,
        await respond({
          path: c.req.param() as Record<PathNames<typeof route>, string>,
          query: new URL(c.req.url).searchParams,
          body: hasBody ? await readRecord(c) : {},
          operator: c.get('operator'),
          note: (action, about = {}) => auditLog.note(c.get('operator'), action, about),
          c,
        }),
      )
    })
  }
  auditAnswers(answer, backend, auditLog)
  badgeAnswers(answer, backend)
  userAnswers(answer, backend)
  controlAnswers(answer, backend)
  featureAnswers(answer, backend)
  dataSourceAnswers(answer, backend)
  missionAnswers(answer, backend)
  broadcastAnswers(answer, backend)
  feedbackAnswers(answer, backend)
  waitlistAnswers(answer, backend)
  emailAnswers(answer, backend)
  emailTemplateAnswers(answer, backend)
  infrastructureAnswers(answer, backend)
  thresholdAnswers(answer, backend)
  alertMailAnswers(answer, backend)
  performanceAnswers(answer, backend)
  usageAnswers(answer, backend)
  suppressionAnswers(answer, backend)
  analyticsAnswers(answer, backend)
  return routes
}
