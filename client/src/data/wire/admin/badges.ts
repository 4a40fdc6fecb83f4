/** A service that is near its limit. */
export interface ActiveAlertWire {
  service_key: string
  level: string
  label_en: string
  label_fr: string
  pct: number
}

/** What waits for an operator: the numbers beside the names of the tabs. */
export interface BadgeExchanges {
  'GET /admin/alerts/active': { answer: ActiveAlertWire[] }
  'GET /admin/feedback/unread-count': { query: { _: number }; answer: { new: number; negativeNew: number } }
  'GET /admin/csv-waitlist/unread-count': {
    query: { _: number }
    answer: { waiting: number; oldestDays: number }
  }
  'GET /admin/data-sources/unread-count': {
    query: { _: number }
    answer: { pending: number; oldestDays: number }
  }
}
