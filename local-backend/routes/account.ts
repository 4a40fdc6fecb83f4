import { Hono } from 'hono'
import type { NativeLoginWire, VerificationSentWire } from '../../client/src/data/wire/account'
import { isLanguage } from '../../client/src/lib/language'
import { validateUsername } from '../../client/src/state/accountRules/username'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { composeMessage } from '../messages'
import { invalid, Refusal, suppressed } from '../refusal'
import { isAddress } from '../signIn/checks'
import { sendLinkTo } from '../signIn/links'
import { steadyPace } from '../signIn/steadyPace'
import { languageOf, siteOf } from '../site'

const VERIFICATION_COOLDOWN_MS = 45_000
const HOST_NAME = /^(?=.{1,253}$)([a-z\d]([a-z\d-]{0,61}[a-z\d])?\.)+[a-z]{2,63}$/i
const DOCUMENTS: unknown[] = ['terms_of_use', 'privacy_policy']

/** Account requests that the sign-in service's client can't make itself. */
export function accountRoutes({ people, profiles, signIn, store, now }: Backend) {
  const { accounts, limits, oneTimeTokens, outbox } = signIn
  const routes = new Hono()

  /** A profile is created at the first sign-in. Until then, the name that was chosen at the sign-up counts. */
  function findByUsername(typed: string) {
    const profile = profiles.findByUsername(typed)
    if (profile) return accounts.find(profile.id) ?? undefined
    // A valid username can't be an e-mail address, so nobody can use another person's address as their name.
    const { ok, value } = validateUsername(typed)
    return ok ? accounts.listByWantedName(value).find(({ id }) => !profiles.find(id)) : undefined
  }

  /** Signs in on phones and on the desktop, and everywhere with a username. */
  routes.post('/auth/native-login', async (c) => {
    const given = checkFields(await readRecord(c), { email: ['text'], password: ['text'] })
    const { email: typed, password } = given
    const entered = await signIn.enterWithPassword(typed, password, findByUsername(typed))
    if (entered === 'wrong') throw new Refusal(401, 'INVALID_INPUT', 'Wrong name or password.')
    if (entered === 'unconfirmed') {
      throw new Refusal(403, 'EMAIL_NOT_CONFIRMED', 'The address is not confirmed.')
    }
    const { access_token, refresh_token } = entered
    c.header('Cache-Control', 'no-store')
    return c.json({ access_token, refresh_token } satisfies NativeLoginWire)
  })

  routes.post('/auth/send-reset', steadyPace, async (c) => {
    const { email, language } = await readRecord(c)
    if (!isAddress(email)) throw invalid('This is no e-mail address.')
    sendLinkTo(signIn, 'recovery', email, siteOf(c), isLanguage(language) ? language : undefined)
    return c.json({})
  })

  // Tells whether e-mail can reach a domain. Here all e-mails go to the outbox, so only domains that can't exist are
  // refused.
  routes.get('/auth/email-domain-check', (c) => {
    const domain = c.req.query('domain') ?? ''
    return c.json({ deliverable: HOST_NAME.test(domain) && !/\.invalid$/i.test(domain) })
  })

  routes.post('/auth/send-email-verification', async (c) => {
    const account = accounts.find((await people.require(c)).id)
    if (!account || account.confirmedAt) {
      return c.json({ alreadyVerified: true } satisfies VerificationSentWire)
    }
    const { id, email } = account
    if (!outbox.mayWriteTo(email)) throw suppressed()
    limits.count(`verify-email ${id}`, { times: 1, withinMs: VERIFICATION_COOLDOWN_MS })
    const token = oneTimeTokens.issue('verify-email', { accountId: id, email })
    const language = languageOf(c, (await readRecord(c)).language)
    const link = `${siteOf(c)}/verify-email?token=${token}`
    outbox.send(composeMessage('verify-email', language, email, link))
    return c.json({ cooldownMs: VERIFICATION_COOLDOWN_MS } satisfies VerificationSentWire)
  })

  routes.post('/auth/verify-email', async (c) => {
    const { token } = checkFields(await readRecord(c), { token: ['text'] })
    const found = oneTimeTokens.take('verify-email', token)
    if (found === 'expired') throw new Refusal(400, 'EMAIL_VERIFY_TOKEN_EXPIRED', 'The link has expired.')
    const account = found === 'unknown' ? null : accounts.find(found.accountId)
    if (found === 'unknown' || account?.email !== found.email) {
      throw new Refusal(400, 'EMAIL_VERIFY_TOKEN_INVALID', 'The link was used already, or is none of ours.')
    }
    const alreadyVerified = account.confirmedAt !== null
    if (!alreadyVerified) accounts.confirm(account.id, account.email)
    return c.json({ alreadyVerified })
  })

  /** What somebody has agreed to. */
  routes.post('/consent', async (c) => {
    const { id } = await people.require(c)
    const agreement = checkFields(await readRecord(c), {
      document: ['text'],
      version: ['text'],
      email: ['text'],
    })
    const { document, version, email } = agreement
    if (!DOCUMENTS.includes(document)) throw invalid('Unknown document.')
    const at = new Date(now()).toISOString()
    store.put('consents', `${id}/${document}/${version}`, { person: id, document, version, email, at })
    return c.json({})
  })

  return routes
}
