import type { Language } from '../../client/src/lib/language'
import { composeMessage } from '../messages'
import { type Account, normalizeAddress } from './accounts'
import { LIMITS } from './limits'
import type { SignIn } from './signIn'

type AccountLink = 'signup' | 'magiclink' | 'recovery'

/** Sends a link that leads to the page "/auth/confirm". */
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

/** If the address is taken, the person who asked sees no difference. Only the address's owner is told. */
export function sendConfirmation(signIn: SignIn, asked: Account, site: string) {
  const owner = signIn.accounts.findByAddress(asked.email)
  if (owner) signIn.outbox.send(composeMessage('account_exists', owner.language, owner.email))
  else sendAccountLink(signIn, 'signup', asked, site)
}

/**
 * Sends a link to somebody who isn't signed in. If the address was never confirmed, they get the link for that first.
 */
export function sendLinkTo(
  signIn: SignIn,
  purpose: AccountLink,
  address: string,
  site: string,
  /** The page's language; without it, the account's own. */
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
