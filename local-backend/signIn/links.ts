import type { Language } from '../../client/src/lib/language'
import { composeMessage } from '../messages'
import { type Account, normalizeAddress } from './accounts'
import { LIMITS } from './limits'
import type { SignIn } from './signIn'

type AccountLink = 'signup' | 'magiclink' | 'recovery'

/** E-mails the link that the page "/auth/confirm" takes. */
function sendAccountLink(
  { oneTimeTokens, outbox }: SignIn,
  purpose: AccountLink,
  { id, email, language }: Account,
  site: string,
) {
  const token = oneTimeTokens.issue(purpose, { accountId: id, email })
  outbox.send(composeMessage(purpose, language, email, confirmLink(site, purpose, token)))
}

export const confirmLink = (site: string, type: string, token: string) =>
  `${site}/auth/confirm?token_hash=${token}&type=${type}`

/** Whoever asked for an account with a taken address sees no difference: its owner alone hears of it. */
export function sendConfirmation(signIn: SignIn, asked: Account, site: string) {
  const owner = signIn.accounts.findByAddress(asked.email)
  if (owner) signIn.outbox.send(composeMessage('account_exists', owner.language, owner.email))
  else sendAccountLink(signIn, 'signup', asked, site)
}

/** For somebody who isn't signed in. An address that was never confirmed needs that first. */
export function sendLinkTo(
  signIn: SignIn,
  purpose: AccountLink,
  address: string,
  site: string,
  /** The account's own unless the page tells which one it is in. */
  language?: Language,
) {
  const { accounts, limits } = signIn
  limits.count(`${purpose} ${normalizeAddress(address)}`, LIMITS.messages)
  const inLanguage = (account?: Account) => account && { ...account, ...(language && { language }) }
  const owner = inLanguage(accounts.findByAddress(address))
  const waiting = inLanguage(accounts.findWaiting(address))
  if (owner && purpose !== 'signup') sendAccountLink(signIn, purpose, owner, site)
  else if (waiting) sendConfirmation(signIn, waiting, site)
}
