import type { Outbox } from '../outbox'
import type { Store } from '../store'
import { type Account, type Accounts, manageAccounts, normalizeAddress } from './accounts'
import { LIMITS, type Limits, manageLimits, passwordGuesses } from './limits'
import { manageOneTimeTokens, type OneTimeTokens } from './oneTimeTokens'
import type { Passwords } from './passwords'
import { manageSessions, type SessionAnswer, type Sessions } from './sessions'
import { manageTokens, type Tokens } from './tokens'

/** What the sign-in service shares with the other routes. */
export interface SignIn {
  accounts: Accounts
  sessions: Sessions
  tokens: Tokens
  oneTimeTokens: OneTimeTokens
  limits: Limits
  passwords: Passwords
  outbox: Outbox
  /** Signs in with an address, unless the account is known by another name. */
  enterWithPassword(
    typed: string,
    password: string,
    account?: Account,
  ): Promise<SessionAnswer | 'wrong' | 'unconfirmed'>
  /**
   * Ends every link that signs in, and a change of address that waits for its link. Somebody who is to be signed out may
   * have asked for them.
   */
  endWaysInto(accountId: string): void
  /** Ends all sessions of an account but one, and the ways into it. Returns how many sessions ended. */
  endAllBut(sessionId: string, accountId: string): number
}

export function manageSignIn(store: Store, now: () => number, outbox: Outbox, passwords: Passwords): SignIn {
  const accounts = manageAccounts(store, now)
  const tokens = manageTokens(store)
  const sessions = manageSessions(store, now, accounts, tokens)
  const limits = manageLimits(store, now)
  const oneTimeTokens = manageOneTimeTokens(store, now)
  const endWaysInto = (accountId: string) => {
    oneTimeTokens.endWaysInto(accountId)
    accounts.change(accountId, { newEmail: undefined })
  }
  return {
    accounts,
    tokens,
    sessions,
    limits,
    passwords,
    outbox,
    oneTimeTokens,
    async enterWithPassword(typed, password, account = accounts.findByAddress(typed)) {
      const address = account?.email ?? normalizeAddress(typed)
      const guesses = passwordGuesses(address)
      limits.count(guesses, LIMITS.guesses)
      const [isRight, isEarly] = await Promise.all(
        [account, accounts.findWaiting(address)].map((known) => passwords.isRight(known?.password, password)),
      )
      if (!isRight || !account) return isEarly ? 'unconfirmed' : 'wrong'
      // It was changed while this one was being checked: the old one lets nobody in any more.
      if (accounts.find(account.id)?.password !== account.password) return 'wrong'
      limits.forget(guesses)
      return sessions.begin(account, 'password')
    },
    endWaysInto,
    endAllBut(sessionId, accountId) {
      endWaysInto(accountId)
      return sessions.endWhere(accountId, ({ id }) => id !== sessionId)
    },
  }
}
