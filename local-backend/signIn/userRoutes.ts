// Lets people read and change their own account.
import { type Context, Hono } from 'hono'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { composeMessage } from '../messages'
import { Refusal } from '../refusal'
import { siteOf } from '../site'
import { type Account, normalizeAddress, userOf } from './accounts'
import { readAddress, readNewPassword, requireWhole } from './checks'
import { LIMITS, passwordGuesses } from './limits'
import { confirmLink } from './links'
import { steadyPace } from './steadyPace'

export function userRoutes({ signIn, people }: Backend) {
  const { accounts, oneTimeTokens, passwords, limits, outbox } = signIn
  const routes = new Hono()

  routes.get('/', async (c) => c.json(userOf((await people.requireAnySession(c)).account)))

  function readNewAddress({ id }: Account, given: unknown) {
    const email = normalizeAddress(readAddress(given))
    limits.count(`email_change ${id}`, LIMITS.messages)
    return email
  }

  /** No link is sent to an address that is taken, and the answer doesn't say so. */
  function sendAddressLink(c: Context, { id, language }: Account, email: string) {
    if (accounts.findByAddress(email)) return
    const token = oneTimeTokens.issue('email_change', { accountId: id, email })
    const link = confirmLink(siteOf(c), 'email_change', token)
    outbox.send({ ...composeMessage('email_change', language, email, link), account: id })
  }

  async function readPasswordChange({ password }: Account, given: unknown) {
    const wanted = readNewPassword(given)
    if (await passwords.isRight(password, wanted)) {
      throw new Refusal(422, 'same_password', 'New password should be different from the old password.')
    }
    return passwords.hash(wanted)
  }

  routes.put('/', steadyPace, async (c) => {
    const caller = await people.requireAnySession(c)
    requireWhole(caller)
    const { account, sessionId } = caller
    const { email, password, data } = checkFields(await readRecord(c), {
      'email?': ['text'],
      'password?': ['text'],
      'data?': ['object'],
    })
    const newPassword = password === undefined ? null : await readPasswordChange(account, password)
    // The session may have been ended while a slow request arrived, or while its password was hashed.
    await people.requireAnySession(c)
    const newEmail = email === undefined ? null : readNewAddress(account, email)
    // Anyone who knew the old password is signed out.
    if (newPassword) signIn.endAllBut(sessionId, account.id)
    const changed = accounts.change(account.id, {
      ...(newPassword && { password: newPassword }),
      ...(newEmail && { newEmail }),
      ...(data && { data: { ...account.data, ...data } }),
    })
    // Guesses at the old password say nothing about the new one. Wrong codes still count: otherwise, anyone who can read
    // the person's e-mails could guess on.
    if (newPassword) limits.forget(passwordGuesses(changed.email))
    if (newEmail) sendAddressLink(c, account, newEmail)
    return c.json(userOf(changed))
  })

  return routes
}
