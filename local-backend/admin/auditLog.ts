import { randomUUID } from 'node:crypto'
import type { Backend } from '../app'

/** Names are looked up when the log is read: an entry outlives the accounts in it, and then says no more than that. */
export interface AuditEntry {
  id: string
  at: string
  operator: string
  /** Whose account it was about. */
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
