// Everything that the backend keeps about a person is listed here: their export contains it, and it is deleted with
// their account.
import type { KeptFeedback } from './admin/feedback'
import { passAlertsOn } from './alertRecipients'
import type { Account } from './signIn/accounts'
import type { Kept } from './signIn/oneTimeTokens'
import type { Session } from './signIn/sessions'
import { lastUse } from './signIn/sessions'
import type { SignIn } from './signIn/signIn'
import type { Collection, Store } from './store'

interface Rule {
  /** The accounts and addresses that a document belongs to. */
  owners(document: unknown, id: string): readonly unknown[]
  /** The name in the export. */
  name: string
  /** True if a person has at most one such document. */
  isSingle?: boolean
  /**
   * What the export contains of a document, without anything that would open an account. Without this function, it is
   * the whole document.
   */
  tell?(document: unknown, id: string): unknown
}

const EVERYBODY = 'everybody'

/** Many are kept under the account's name, alone or before a "/". */
const byAccount = (_: unknown, id: string) => [id.split('/')[0]]

const dateOf = (ms: number) => new Date(ms).toISOString()

function tellAccount({ id, email, confirmedAt, providers, data, language, ...account }: Account) {
  const { factors, newEmail, formerEmails, createdAt, updatedAt, lastSignInAt } = account
  const dates = { confirmedAt, createdAt, updatedAt, lastSignInAt }
  const apps = factors.map(({ name, verified, createdAt: since }) => ({ name, verified, since }))
  return { id, email, newEmail, formerEmails, ...dates, providers, language, data, authenticatorApps: apps }
}

/**
 * A new collection needs an entry here. Null is for collections that say nothing about a person, apart from account ids
 * and fingerprints.
 */
const RULES: Record<Collection, Rule | null> = {
  accounts: {
    name: 'account',
    // An unconfirmed account may have been asked for with somebody else's address, so it also belongs to that address.
    owners: ({ id, email, confirmedAt }: Account) => (confirmedAt ? [id] : [id, email]),
    isSingle: true,
    tell: tellAccount,
  },
  profiles: { name: 'profile', owners: byAccount, isSingle: true },
  preferences: { name: 'preferences', owners: byAccount, isSingle: true },
  columns: { name: 'columns', owners: byAccount, isSingle: true },
  personal: { name: 'financialProfile', owners: byAccount, isSingle: true },
  portfolios: { name: 'portfolios', owners: byAccount, isSingle: true },
  notices: {
    name: 'notifications',
    owners: () => [EVERYBODY],
  },
  'notice-marks': {
    name: 'notificationMarks',
    owners: byAccount,
    isSingle: true,
  },
  newsletter: { name: 'newsletter', owners: ({ email }: { email: string }) => [email] },
  consents: { name: 'agreements', owners: byAccount },
  'cookie-consent': { name: 'cookieChoice', owners: byAccount, isSingle: true },
  feedback: {
    name: 'feedback',
    owners: ({ user }: { user: string }) => [user],
    // The operators' notes are about their own work.
    tell: (feedback: KeptFeedback) => ({ ...feedback, triage: undefined }),
  },
  'csv-waitlist': { name: 'brokerWaitlist', owners: ({ email }: { email: string }) => [email] },
  sessions: {
    name: 'sessions',
    owners: ({ accountId }: Session) => [accountId],
    tell: ({ device, ip, ...session }: Session) => ({ device, ip, lastActiveAt: dateOf(lastUse(session)) }),
  },
  'widget-tokens': { name: 'widget', owners: byAccount, isSingle: true, tell: () => ({ hasAccess: true }) },
  'one-time-tokens': {
    name: 'linksAndCodes',
    owners: ({ content }: { content: { accountId?: string; email?: string } }) => [
      content.accountId ?? content.email?.toLowerCase(),
    ],
    tell: ({ purpose, until }: Kept) => ({ purpose, until: dateOf(until) }),
  },
  tries: {
    name: 'countedRequests',
    // The ids look like "password jo@example.com".
    owners: (_, id) => [id.split(' ').at(-1)],
    tell: ({ id, count, until }: { id: string; count: number; until: number }) => ({
      what: id.split(' ')[0],
      count,
      until: dateOf(until),
    }),
  },
  answers: {
    name: 'answeredRequests',
    // A request from a link has no session. Its answer may contain the address, which then tells whose it is.
    owners: ({ body }: { body: string }, id) => [
      JSON.parse(id)[2],
      ...(body.toLowerCase().match(/[^\s"]+@[^\s"]+/g) ?? []),
    ],
    tell: ({ at }: { at: number }, id) => ({ what: JSON.parse(id).slice(0, 2).join(' '), at: dateOf(at) }),
  },
  'alert-mails': {
    name: 'operatorAlerts',
    owners: ({ email_to }: { email_to: string }) => [email_to.toLowerCase()],
  },
  'audit-log': null,
  controls: null,
  'data-sources': null,
  // What tells a person's devices that the account is gone. The fingerprints lead to nobody.
  'deleted-sessions': null,
  settings: null,
  suppressions: null,
}

const ABOUT_PEOPLE = Object.entries(RULES).flatMap(([collection, rule]) =>
  rule ? [{ collection: collection as Collection, ...rule }] : [],
)

const SETTLING_MS = 200

export interface PersonalData {
  /** Everything about a person, by name. */
  tell(accountId: string): Record<string, unknown>
  /** Deletes everything, the account included. */
  forget(accountId: string): void
}

export function managePersonalData(store: Store, { accounts, sessions, outbox }: SignIn): PersonalData {
  /**
   * The account's id, and the addresses that it has confirmed. A former address may belong to somebody else by now, and
   * is left out then.
   */
  function ownNames(accountId: string): ReadonlySet<string> {
    const account = accounts.find(accountId)
    const proved = [...(account?.formerEmails ?? []), ...(account?.confirmedAt ? [account.email] : [])]
    const isOthers = (email: string) => (accounts.findByAddress(email)?.id ?? accountId) !== accountId
    return new Set([accountId, ...proved.filter((email) => !isOthers(email))])
  }
  const documentsOf = (part: (typeof ABOUT_PEOPLE)[number], names: ReadonlySet<string>) =>
    store
      .entries(part.collection)
      .filter(({ id, document }) =>
        part.owners(document, id).some((owner) => typeof owner === 'string' && names.has(owner)),
      )
  function remove(names: ReadonlySet<string>) {
    const successor = accounts
      .list()
      .find(({ id, isOperator, suspendedAt }) => isOperator && !suspendedAt && !names.has(id))
    store.atomically(() => {
      // Otherwise the alerts would end with the account, and nobody would notice.
      if (successor) passAlertsOn(store, names, successor.email)
      // The next operator then gets them, as the first one did.
      else store.remove('settings', 'alert-mails')
      for (const part of ABOUT_PEOPLE) {
        for (const { id } of documentsOf(part, names)) {
          if (part.collection === 'sessions') sessions.noteDeletion(id)
          store.remove(part.collection, id)
        }
      }
    })
    outbox.forget(names)
  }
  return {
    tell(accountId) {
      const names = ownNames(accountId)
      const told = ABOUT_PEOPLE.map((part) => {
        const { name, isSingle, tell = (document: unknown) => document } = part
        const all = documentsOf(part, new Set([...names, EVERYBODY])).map(({ id, document }) =>
          tell(document, id),
        )
        return [name, isSingle ? (all[0] ?? null) : all]
      })
      return { ...Object.fromEntries(told), emails: outbox.headsOf(names) }
    },
    forget(accountId) {
      const names = ownNames(accountId)
      remove(names)
      // A request that was let in just before may still be writing. The answer doesn't wait for it: meanwhile their
      // other tabs would hear that the session was ended elsewhere.
      const removeRest = () => {
        if (store.isOpen()) remove(names)
      }
      setTimeout(removeRest, SETTLING_MS).unref()
    },
  }
}
