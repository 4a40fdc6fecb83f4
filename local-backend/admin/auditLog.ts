import { randomUUID } from 'node:crypto'
import type { AuditEntryWire } from '../../client/src/data/wire/admin/audit'
import type { Backend } from '../app'
import { invalid } from '../refusal'
import type { Answer } from './adminRoutes'

/** Names are looked up when the log is read: an entry stays when its accounts are deleted, and then shows only that. */
export interface AuditEntry {
  id: string
  at: string
  operator: string
  /** The account that the action was about. */
  target: string | null
  action: string
  details: string | object | null
}

export type AuditLog = ReturnType<typeof manageAuditLog>

/** What operators have done. */
export function manageAuditLog({ store, now }: Backend) {
  return {
    note(
      operator: string,
      action: string,
      { target = null, details = null }: Partial<Pick<AuditEntry, 'target' | 'details'>>,
    ) {
      const at = new Date(now()).toISOString()
      const entry: AuditEntry = { id: randomUUID(), at, operator, target, action, details }
      store.put('audit-log', entry.id, entry)
    },
    /** The newest first. */
    list: () => store.list<AuditEntry>('audit-log').reverse(),
  }
}

const MAX_PAGE_LENGTH = 200

/** Reads a number from the query, within its limits. */
export function readCount(given: string | null, least: number, most: number) {
  const count = Number(given)
  if (!Number.isInteger(count) || count < least || count > most) throw invalid('limit and offset are counts.')
  return count
}

export function auditAnswers(answer: Answer, { profiles, signIn }: Backend, log: AuditLog) {
  const nameOf = (id: string | null) =>
    id ? (profiles.find(id)?.username ?? signIn.accounts.find(id)?.email) : undefined

  answer('GET /admin/audit-log', ({ query }) => {
    const limit = readCount(query.get('limit'), 1, MAX_PAGE_LENGTH)
    const offset = readCount(query.get('offset'), 0, Number.MAX_SAFE_INTEGER)
    return log
      .list()
      .slice(offset, offset + limit)
      .map(
        ({ id, at, operator, target, action, details }): AuditEntryWire => ({
          id,
          created_at: at,
          admin_username: nameOf(operator),
          target_username: nameOf(target),
          action,
          details,
        }),
      )
  })
}
