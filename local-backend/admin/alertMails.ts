/*
 * Lets operators see, change, delete and try out the rows that decide which events send an e-mail
 * and to which address. The list merges the fixed table of events with the stored rows, so it
 * shows events without a row as well as rows whose event isn't in the table. Setting up the routes
 * also starts the watcher, which reads the same rows each time it has something to tell, so a
 * change applies from the next alert on.
 */
import type { AlertEventSetting } from '../../client/src/data/wire/admin/alertMails'
import type { Backend } from '../app'
import { checkFields } from '../body'
import { composeMessage } from '../messages'
import { invalid, notFound, suppressed } from '../refusal'
import type { Answer } from './adminRoutes'
import { ALERT_EVENTS, findAlertEvent } from './alertMailEvents'
import { languageAt, watchForAlerts } from './alertMailWatch'

/** Who gets an e-mail about an event. Events without a row send none. */
export interface AlertMailRow {
  /**
   * Same as the key under which the row is stored.
   */
  event_type: string
  enabled: boolean
  email_to: string
  category: string
}

/**
 * Applied only when a row is written, as deleting and testing need a row that exists.
 */
const EVENT_KEY = /^[a-z0-9_]{1,80}$/
/** No spaces or line breaks: the address is written into a line of the e-mail's header. */
const ADDRESS = /^[^\s@]+@\S*$/
/**
 * A longer address is refused, while a longer category is cut without an error.
 */
const MAX_TEXT = 254

/**
 * The order matters: a row whose event isn't in the table is an orphan even if it is enabled.
 */
const raised = (key: string, row: AlertMailRow | null): AlertEventSetting['status'] => {
  if (!findAlertEvent(key)) return 'orphan_row'
  if (!row) return 'no_row'
  return row.enabled ? 'live' : 'disabled'
}

/**
 * Fields that were left out stay undefined, so that the caller can tell them from a sent value
 * such as false and keep what is stored.
 */
function readChange(body: Record<string, unknown>) {
  const { enabled, email_to, category } = checkFields(body, {
    'enabled?': ['boolean'],
    'email_to?': ['text'],
    'category?': ['text'],
  })
  if (email_to !== undefined && (!ADDRESS.test(email_to.trim()) || email_to.length > MAX_TEXT)) {
    throw invalid('email_to is no address.', { field: 'email_to' })
  }
  return { enabled, email_to: email_to?.trim(), category: category?.slice(0, MAX_TEXT) }
}

/** Which events send an e-mail, and to whom. */
export function alertMailAnswers(answer: Answer, backend: Backend) {
  const { store, signIn } = backend
  // Registers a listener on requests that has its own memory of what was told. Run this once for
  // each backend: a second listener would send each alert twice.
  watchForAlerts(backend)
  const find = (key: string) => store.get<AlertMailRow>('alert-mails', key)
  const existing = (key: string) => {
    const row = find(key)
    if (!row) throw notFound(`alert “${key}”`)
    return row
  }

  /** The first operator who opens the list gets all e-mails that go to nobody, until somebody changes that. */
  function begin(operator: string) {
    const email_to = signIn.accounts.find(operator)?.email
    // The mark outlives the rows. Without it, an alert that an operator deleted would come back
    // the next time the list is opened. An account without an address leaves no mark, so a later
    // operator can still begin.
    if (!email_to || store.get('settings', 'alert-mails')) return
    // Mark and rows belong together: a mark saved without its rows would keep them from ever being
    // filled in.
    store.atomically(() => {
      store.put('settings', 'alert-mails', { begun: true })
      for (const [event_type, { category }] of Object.entries(ALERT_EVENTS)) {
        // A row may have been created by a PATCH before the list was first opened; it keeps its
        // address and its switch.
        if (!find(event_type)) {
          store.put('alert-mails', event_type, { event_type, enabled: true, email_to, category })
        }
      }
    })
  }

  answer('GET /admin/notifications', ({ operator }) => {
    begin(operator)
    // These rows aren't in the table, so they are added after its events, and no key is listed
    // twice.
    const others = store.list<AlertMailRow>('alert-mails').filter((row) => !findAlertEvent(row.event_type))
    const keys = [...Object.keys(ALERT_EVENTS), ...others.map(({ event_type }) => event_type)]
    const events = keys.map((key): AlertEventSetting => {
      const row = find(key)
      const { label, description, emitter, category } = findAlertEvent(key) ?? {
        label: { en: key },
        description: 'Custom alert.',
        emitter: null,
        category: row?.category ?? 'custom',
      }
      return {
        event_type: key,
        label: label.en,
        description,
        emitter,
        category,
        status: raised(key, row),
        row: row && { enabled: row.enabled, email_to: row.email_to },
      }
    })
    return { events }
  })

  answer('PATCH /admin/notifications/:event', ({ path: { event }, body, note }) => {
    // Comes before the fields are read, so anything else in the body is ignored. A missing row is
    // refused before a deletion is logged.
    if (body._delete === true) {
      existing(event)
      store.remove('alert-mails', event)
      note('alert_mail_deleted', { details: { event } })
      return {}
    }
    const { enabled, email_to, category } = readChange(body)
    // Creates or changes: what the body leaves out is taken from the stored row, then from a
    // default. Sending only enabled = false to an existing row keeps its address, and "??" lets
    // that false stand. For a new event the same body is refused, as there is no address to fall
    // back on.
    const before = find(event)
    const address = email_to ?? before?.email_to
    if (!address) throw invalid('A new alert needs an address.', { field: 'email_to' })
    if (!EVENT_KEY.test(event)) throw invalid('An event is named with a–z, 0–9 and "_".')
    const row: AlertMailRow = {
      event_type: event,
      enabled: enabled ?? before?.enabled ?? true,
      email_to: address,
      category: findAlertEvent(event)?.category ?? category ?? before?.category ?? 'custom',
    }
    store.put('alert-mails', event, row)
    note(before ? 'alert_mail_changed' : 'alert_mail_created', { details: { event, enabled: row.enabled } })
    return {}
  })

  answer('POST /admin/notifications/:event/test', ({ path: { event }, note }) => {
    // Needs a row but doesn't look at its switch, so a disabled alert can be tried out too.
    const { email_to } = existing(event)
    const language = languageAt(signIn, email_to)
    const name = findAlertEvent(event)?.label[language] ?? event
    // If the outbox doesn't take the mail, the request fails and no test is logged.
    if (!signIn.outbox.send(composeMessage('alert-test', language, email_to, '', { name })))
      throw suppressed()
    note('alert_mail_tested', { details: { event } })
    return {}
  })
}
