import type { AlertMailRow } from './admin/alertMails'
import type { Store } from './store'

/** Passes the alerts for these addresses on to another one. Each stays on or off as it was. */
export function passAlertsOn(store: Store, from: { has(address: string): boolean }, to: string) {
  for (const { id, document: row } of store.entries<AlertMailRow>('alert-mails')) {
    if (from.has(row.email_to.toLowerCase())) store.put('alert-mails', id, { ...row, email_to: to })
  }
}
