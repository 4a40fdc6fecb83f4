/** Something that an operator did. */
export interface AuditEntryWire {
  id: string
  created_at: string
  /** Missing once that account is deleted, like the next one. */
  admin_username?: string
  target_username?: string
  /** For example "user_suspended". */
  action: string
  details?: string | object | null
}

export interface AuditExchanges {
  /** The newest first. */
  'GET /admin/audit-log': { query: { limit: number; offset: number }; answer: AuditEntryWire[] }
}
