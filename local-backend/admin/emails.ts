/*
 * Joins accounts, newsletter subscriptions and suppressions into one contact for each address, and
 * lets operators list, search and export them, unsubscribe them or suppress them. The joined list
 * isn't stored: it is built anew for each list or export. A listed row carries a sealed token that
 * holds its address for 15 minutes, and both actions accept this token in place of an address. So
 * an action has to follow a recent listing.
 */
import papaparse from 'papaparse'
import type { EmailContactRow, EmailMetrics } from '../../client/src/data/wire/admin/emails'
import { guardCell } from '../../client/src/lib/guardCell'
import type { Backend } from '../app'
import { checkFields } from '../body'
import { manageNewsletter } from '../newsletter'
import { invalid, Refusal } from '../refusal'
import type { Account } from '../signIn/accounts'
import { bounceType, manageSuppressions } from '../suppressions'
import type { Answer } from './adminRoutes'
import { readCount } from './auditLog'

const TOKEN_LIFE_MS = 15 * 60_000
const MAX_LIST_LENGTH = 200

/**
 * A contact before it gets its token. The export works with this type, so no token ends up in a
 * file.
 */
type Contact = Omit<EmailContactRow, 'action_token'>

/**
 * The order here is the order of the columns in the export.
 */
const COLUMNS = [
  'email',
  'cohort',
  'resend_status',
  'subscribed_at',
  'unsubscribed_at',
  'subscriber_locale',
  'subscriber_source',
  'account_created_at',
  'account_confirmed',
  'suppression_reason',
  'suppressed_at',
] as const satisfies (keyof Contact)[]

/**
 * Compares dates as text, which works while they share one ISO form. A missing date becomes empty
 * text and sorts first, so it counts only if all three are missing.
 */
const latestDate = ({ subscribed_at, account_created_at, suppressed_at }: Contact) =>
  [subscribed_at, account_created_at, suppressed_at]
    .map((at) => at ?? '')
    .sort()
    .at(-1) ?? ''

/** The panel calls people "resend_legacy" who have left the newsletter and have no account. */
function cohortOf(hasAccount: boolean, isSubscribed: boolean) {
  if (isSubscribed) return hasAccount ? 'both' : 'subscriber_only'
  return hasAccount ? 'account_only' : 'resend_legacy'
}

/**
 * Counts by the facts and not by the cohort, so a suppressed address with an account still counts
 * among the accounts.
 */
function measure(contacts: readonly Contact[]): EmailMetrics {
  const count = (passes: (contact: Contact) => unknown) => contacts.filter(passes).length
  const subscribers = count(({ resend_status }) => resend_status === 'subscribed')
  const accounts = count(({ account_created_at }) => account_created_at)
  const both = count((one) => one.resend_status === 'subscribed' && one.account_created_at)
  // The overlap is the share of people who are both, among those who are either. With 2
  // subscribers, 2 accounts and 1 in common, it is 1 / 3, so 33. The check for zero also avoids 0
  // / 0 when there is nobody.
  return {
    total: contacts.length,
    subscribers,
    accounts,
    both,
    overlap_pct: both === 0 ? 0 : Math.round((both / (subscribers + accounts - both)) * 100),
    resend_total: count(({ resend_status }) => resend_status),
    resend_unsubscribed: count(({ resend_status }) => resend_status === 'unsubscribed'),
    suppressed: count(({ suppressed_at }) => suppressed_at),
  }
}

/** Everybody to whom the product writes. The newsletter's own list is used in place of a mailing service's. */
export function emailAnswers(answer: Answer, { store, signIn, now }: Backend) {
  const { accounts, tokens } = signIn
  const newsletter = manageNewsletter(store)
  const suppressions = manageSuppressions(store)

  function listContacts(): Contact[] {
    const subscriptions = new Map(newsletter.list().map((one) => [one.email, one]))
    // An unconfirmed account holds the address only until a confirmed one comes up, and doesn't
    // replace an earlier one.
    const owners = new Map<string, Account>()
    for (const account of accounts.list()) {
      // Several accounts may have been asked for with the same address. The confirmed one is its owner's.
      if (account.confirmedAt || !owners.has(account.email)) owners.set(account.email, account)
    }
    // The set keeps an address that is in both maps from standing twice. A suppressed address with
    // neither a subscription nor an account isn't listed.
    const emails = [...new Set([...subscriptions.keys(), ...owners.keys()])]
    return emails
      .map((email): Contact => {
        const account = owners.get(email)
        const subscription = subscriptions.get(email)
        const suppression = suppressions.find(email)
        // A suppression hides the cohort that the contact would otherwise have. The other fields
        // still tell about its subscription and account.
        return {
          email,
          cohort: suppression
            ? 'suppressed'
            : cohortOf(Boolean(account), subscription?.isSubscribed === true),
          resend_status: subscription ? (subscription.isSubscribed ? 'subscribed' : 'unsubscribed') : null,
          subscribed_at: subscription?.since ?? null,
          unsubscribed_at: subscription?.leftAt ?? null,
          subscriber_locale: subscription?.locale ?? null,
          subscriber_source: subscription?.source ?? null,
          account_created_at: account?.createdAt ?? null,
          account_confirmed: Boolean(account?.confirmedAt),
          suppression_reason: suppression?.reason ?? null,
          suppression_bounce_type: bounceType(suppression),
          suppressed_at: suppression?.at ?? null,
          resend_contact_id: null,
        }
      })
      .toSorted((a, b) => latestDate(b).localeCompare(latestDate(a)))
  }
  // Without a cohort or a search text, everybody passes. An unknown cohort finds nobody. Only the
  // search text is put in lower case here, so the stored addresses have to be so already.
  const choose = (contacts: readonly Contact[], query: URLSearchParams) => {
    const cohort = query.get('cohort') ?? 'all'
    const part = (query.get('q') ?? '').trim().toLowerCase()
    return contacts.filter((one) => (cohort === 'all' || one.cohort === cohort) && one.email.includes(part))
  }

  const issueToken = (email: string) =>
    tokens.seal('contact', JSON.stringify({ email, until: now() + TOKEN_LIFE_MS }))
  /** Reads which address is meant. The token expires, since an old list may not be true any more. */
  function readToken(body: Record<string, unknown>): string {
    const { action_token } = checkFields(body, { action_token: ['text'] })
    // The purpose has to be the same as in issueToken. A token that was altered gives no content
    // and is refused.
    const content = tokens.unseal('contact', action_token)
    if (!content) throw invalid('This is no token for a contact.', { field: 'action_token' })
    const { email, until } = JSON.parse(content) as { email: string; until: number }
    // A token issued at 12:00 is already over at 12:15 exactly.
    if (until <= now()) throw new Refusal(409, 'TOKEN_EXPIRED', 'The list is older than 15 minutes.')
    return email
  }

  answer('GET /admin/emails', ({ query }) => {
    const contacts = listContacts()
    const found = choose(contacts, query)
    const limit = readCount(query.get('limit'), 1, MAX_LIST_LENGTH)
    // Tokens are made only for the rows that are sent, after the list is cut. The metrics and the
    // total below are taken from the uncut lists.
    const rows = found.slice(0, limit).map((one) => ({ ...one, action_token: issueToken(one.email) }))
    return { rows, metrics: measure(contacts), total: found.length, resend_available: true }
  })

  answer('POST /admin/emails/action/unsubscribe', ({ body, note }) => {
    const email = readToken(body)
    newsletter.leave(email, now())
    // A subscriber without an account has no id, so the note then has no target.
    note('email_unsubscribed', { target: accounts.findByAddress(email)?.id })
    return {}
  })

  answer('POST /admin/emails/action/suppress', ({ body, operator, note }) => {
    const email = readToken(body)
    const owner = accounts.findByAddress(email)
    // Both refusals come before anything is stored. One's own address is checked first, since the
    // operator would otherwise get the answer meant for other operators.
    if (owner?.id === operator) throw new Refusal(409, 'SELF_SUPPRESS_BLOCKED', 'This is your own address.')
    if (owner?.isOperator) throw new Refusal(409, 'ADMIN_SUPPRESS_BLOCKED', 'This is an operator’s address.')
    suppressions.add(email, { at: new Date(now()).toISOString(), reason: 'operator' })
    // Without this, the contact would be suppressed and still count as a subscriber.
    newsletter.leave(email, now())
    note('email_suppressed', { target: owner?.id })
    return {}
  })

  answer('GET /admin/emails/export.csv', ({ query, note }) => {
    // The export takes the same filters as the list but has no limit of rows.
    const contacts = choose(listContacts(), query)
    const data = contacts.map((one) => COLUMNS.map((column) => guardCell(String(one[column] ?? ''))))
    note('emails_exported', { details: { cohort: query.get('cohort'), contacts: contacts.length } })
    // With this byte-order mark, a spreadsheet reads the file as UTF-8.
    return new Response(`\ufeff${papaparse.unparse({ fields: [...COLUMNS], data })}`, {
      headers: { 'Content-Type': 'text/csv; charset=utf-8', 'Cache-Control': 'no-store' },
    })
  })
}
