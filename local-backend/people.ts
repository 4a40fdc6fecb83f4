import type { Context } from 'hono'
import { senderOf } from './sender'
import { Refusal } from './refusal'
import { type Account, hasSecondFactor, refuseSuspended } from './signIn/accounts'
import type { SignIn } from './signIn/signIn'

/** The person to whom a token belongs. */
export interface Person {
  id: string
  sessionId: string
}

export interface Caller {
  account: Account
  sessionId: string
  /** True as long as the second factor is missing. */
  isHalfWay: boolean
}

export interface People {
  /** The caller, or null for a guest; a token that isn't good is refused, and so is one without its second factor. */
  identify(c: Context): Promise<Person | null>
  /** The caller, who must be signed in. */
  require(c: Context): Promise<Person>
  /** The caller, even if their second factor is missing. Only for the sign-in service. */
  requireAnySession(c: Context): Promise<Caller>
}

const NOBODY = new Refusal(401, 'AUTH_REQUIRED', 'Sign in first.')

export function managePeople({ accounts, sessions, tokens }: SignIn): People {
  const readCaller = async (c: Context): Promise<Caller | null> => {
    const header = c.req.header('Authorization')
    if (!header) return null
    const claims = await tokens.readAccess(header.replace(/^Bearer /, ''))
    if (!claims) throw new Refusal(401, 'AUTH_REQUIRED', 'The token is not valid.')
    const account = accounts.find(claims.sub)
    // Checked before the session, which has ended too: the person should learn the real reason.
    if (account) refuseSuspended(account)
    if (!account || !sessions.isOpen(claims.session_id)) {
      const details = sessions.deletionDetails(claims.session_id)
      throw new Refusal(401, 'SESSION_REVOKED', 'This session was ended from another device.', { details })
    }
    sessions.noteUse(claims.session_id, senderOf(c))
    const isHalfWay = claims.aal !== 'aal2' && hasSecondFactor(account)
    return { account, sessionId: claims.session_id, isHalfWay }
  }
  const identify = async (c: Context): Promise<Person | null> => {
    const caller = await readCaller(c)
    if (caller?.isHalfWay) throw new Refusal(401, 'AUTH_REQUIRED', 'The second factor is still to come.')
    return caller && { id: caller.account.id, sessionId: caller.sessionId }
  }
  return {
    identify,
    async require(c) {
      const person = await identify(c)
      if (!person) throw NOBODY
      return person
    },
    async requireAnySession(c) {
      const caller = await readCaller(c)
      if (!caller) throw NOBODY
      return caller
    },
  }
}
