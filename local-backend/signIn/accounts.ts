import { randomUUID } from 'node:crypto'
import type { Factor, User } from '@supabase/auth-js'
import type { Language } from '../../client/src/lib/language'
import { forgetOutdated } from '../outdated'
import { Refusal } from '../refusal'
import type { Store } from '../store'

/** "email" stands for a password or a link. */
export type Provider = 'email' | 'google'

export interface KeptFactor {
  id: string
  name: string
  secret: string
  verified: boolean
  createdAt: string
  /** The 30-second step of the last code that was used. The same code doesn't work twice. */
  usedStep?: number
}

export interface Account {
  id: string
  /** In lower case. */
  email: string
  /** Null until the link in the first e-mail was opened. Nobody can sign in before that. */
  confirmedAt: string | null
  /** A hash; null for people who always sign in through another service. */
  password: string | null
  /** The account was created with the first one. */
  providers: Provider[]
  /** What the client sent at the sign-up: a username, a display name and the like. */
  data: Record<string, unknown>
  /** The language of e-mails to this person. */
  language: Language
  newEmail?: string
  /** The person's former addresses, since some documents are stored by address. */
  formerEmails?: string[]
  factors: KeptFactor[]
  /** True for people who run the product. Only a command on this machine can set it. */
  isOperator?: boolean
  /** Set while an operator has suspended the account. */
  suspendedAt?: string
  createdAt: string
  updatedAt: string
  lastSignInAt?: string
}

export interface Accounts {
  list(): Account[]
  find(id: string): Account | null
  /** The account that owns an address. */
  findByAddress(email: string): Account | undefined
  /**
   * The latest unconfirmed account with this address. It can exist beside the one that owns the address, so that nobody
   * can find out whether an address is taken.
   */
  findWaiting(email: string): Account | undefined
  /**
   * Confirmed accounts that asked for this name at the sign-up. There can be several: the name belongs to the first one
   * with a profile.
   */
  listByWantedName(username: string): Account[]
  create(account: NewAccount): Account
  change(id: string, change: Partial<Account>): Account
  /**
   * Gives the address to this account alone. Null if somebody else was faster. Others may have asked for an account
   * with the same address: each has its own link, and their accounts are deleted now.
   */
  confirm(id: string, email: string): Account | null
}

type NewAccount = Pick<Account, 'email'> & Partial<Account>

/** Longer than any link to confirm an address is good. */
const WAITING_MS = 30 * 24 * 3_600_000

export const normalizeAddress = (email: string) => email.trim().toLowerCase()

export function refuseSuspended({ suspendedAt }: Account) {
  if (suspendedAt) throw new Refusal(403, 'ACCOUNT_SUSPENDED', 'This account is suspended.')
}

export const hasSecondFactor = ({ factors }: Account) => factors.some(({ verified }) => verified)

export function manageAccounts(store: Store, now: () => number): Accounts {
  const isForgotten = ({ confirmedAt, createdAt }: Account) =>
    !confirmedAt && Date.parse(createdAt) < now() - WAITING_MS
  forgetOutdated(store, 'accounts', isForgotten)

  const nowText = () => new Date(now()).toISOString()
  const find = (id: string) => store.get<Account>('accounts', id)
  const withAddress = (email: string) =>
    store.list<Account>('accounts').filter((account) => account.email === normalizeAddress(email))
  const save = (account: Account) => {
    store.put('accounts', account.id, account)
    return account
  }
  const change = (id: string, changed: Partial<Account>) => {
    const account = find(id)
    if (!account) throw new Error('No such account.')
    return save({ ...account, ...changed, updatedAt: nowText() })
  }
  return {
    list: () => store.list<Account>('accounts'),
    find,
    findByAddress: (email) => withAddress(email).find(({ confirmedAt }) => confirmedAt),
    findWaiting: (email) => withAddress(email).findLast(({ confirmedAt }) => !confirmedAt),
    listByWantedName: (username) =>
      store
        .list<Account>('accounts')
        .filter(
          ({ confirmedAt, data }) =>
            confirmedAt &&
            typeof data.username === 'string' &&
            data.username.toLowerCase() === username.toLowerCase(),
        ),
    create: (account) => save(newAccount(account, nowText())),
    change,
    confirm(id, email) {
      const account = find(id)
      if (!account || (account.confirmedAt && account.email === email)) return account
      const others = withAddress(email).filter((other) => other.id !== id)
      if (others.some(({ confirmedAt }) => confirmedAt)) return null
      for (const other of others) store.remove('accounts', other.id)
      const formerEmails = [...(account.formerEmails ?? []), ...(account.confirmedAt ? [account.email] : [])]
      return change(id, { email, confirmedAt: nowText(), newEmail: undefined, formerEmails })
    },
  }
}

const newAccount = ({ email, ...given }: NewAccount, at: string): Account => ({
  id: randomUUID(),
  email: normalizeAddress(email),
  confirmedAt: null,
  password: null,
  providers: ['email'],
  data: {},
  language: 'en',
  factors: [],
  createdAt: at,
  updatedAt: at,
  ...given,
})

/** The account in the form that the sign-in service's client expects. */
export function userOf(account: Account): User {
  const { id, email, providers, data, createdAt, updatedAt, confirmedAt, lastSignInAt, newEmail } = account
  return {
    id,
    aud: 'authenticated',
    role: 'authenticated',
    email,
    phone: '',
    created_at: createdAt,
    updated_at: updatedAt,
    ...(confirmedAt && { email_confirmed_at: confirmedAt, confirmed_at: confirmedAt }),
    ...(lastSignInAt && { last_sign_in_at: lastSignInAt }),
    ...(newEmail && { new_email: newEmail }),
    app_metadata: { provider: providers[0], providers },
    user_metadata: data,
    identities: providers.map((provider) => ({
      identity_id: `${id}-${provider}`,
      id,
      user_id: id,
      identity_data: { email, sub: id },
      provider,
      created_at: createdAt,
      updated_at: updatedAt,
      last_sign_in_at: lastSignInAt ?? createdAt,
    })),
    factors: account.factors.map(
      (factor): Factor => ({
        id: factor.id,
        friendly_name: factor.name,
        factor_type: 'totp',
        status: factor.verified ? 'verified' : 'unverified',
        created_at: factor.createdAt,
        updated_at: factor.createdAt,
      }),
    ),
    is_anonymous: false,
  }
}
