import { Hono } from 'hono'
import type { NewsletterConfirmedWire, NewsletterLeftWire } from '../../client/src/data/wire/account'
import type { Language } from '../../client/src/lib/language'
import { isDisposableEmail } from '../../client/src/state/accountRules/email'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { composeMessage } from '../messages'
import { manageNewsletter } from '../newsletter'
import { Refusal } from '../refusal'
import { isAddress } from '../signIn/checks'
import { LIMITS } from '../signIn/limits'
import { languageOf, siteOf } from '../site'

/** Longer than the name of any page. */
const MAX_SOURCE_LENGTH = 60

export function newsletterRoutes({ people, signIn, store, now, challenge }: Backend) {
  const { accounts, limits, oneTimeTokens, outbox, tokens } = signIn
  const newsletter = manageNewsletter(store)
  const routes = new Hono()

  /** The link for leaving never expires, since every issue contains it. */
  function welcome(email: string, locale: Language, source: string | undefined, site: string) {
    newsletter.subscribe(email, now(), { locale, source })
    const link = `${site}/newsletter/unsubscribe?token=${tokens.seal('newsletter', email)}`
    outbox.send(composeMessage('newsletter-welcome', locale, email, link))
  }

  const accountOf = async (c: Parameters<typeof people.require>[0]) => {
    const account = accounts.find((await people.require(c)).id)
    if (!account) throw new Error('A session without an account.')
    return account
  }

  routes.post('/newsletter/consent', async (c) => {
    const { email, language } = await accountOf(c)
    const { locale } = await readRecord(c)
    if (!newsletter.isSubscribed(email)) {
      welcome(email, languageOf(c, locale ?? language), 'account', siteOf(c))
    }
    return c.json({})
  })

  routes.post('/newsletter/withdraw', async (c) => {
    newsletter.leave((await accountOf(c)).email, now())
    return c.json({})
  })

  routes.get('/newsletter/subscription-status', async (c) => {
    const since = newsletter.subscribedSince((await accountOf(c)).email)
    return c.json({ subscribed: since !== null, subscribed_at: since })
  })

  /** Subscribes without an account. An address is added once its owner has opened the link. */
  routes.post('/newsletter/subscribe', async (c) => {
    const { email, locale, source: page, turnstileToken } = await readRecord(c)
    challenge.require(turnstileToken)
    if (!isAddress(email)) throw new Refusal(400, 'INVALID_EMAIL', 'This is no e-mail address.')
    if (isDisposableEmail(email)) throw new Refusal(400, 'INVALID_EMAIL_DOMAIN', 'A throwaway address.')
    const to = email.trim()
    limits.count(`newsletter ${to.toLowerCase()}`, LIMITS.messages)
    const language = languageOf(c, locale)
    const source = typeof page === 'string' ? page.slice(0, MAX_SOURCE_LENGTH) : undefined
    const token = oneTimeTokens.issue('newsletter-confirm', { email: to, locale: language, source })
    const link = `${siteOf(c)}/newsletter/confirm?token=${token}`
    outbox.send(composeMessage('newsletter-confirm', language, to, link))
    return c.json({})
  })

  routes.post('/newsletter/confirm', async (c) => {
    const answer = (status: NewsletterConfirmedWire['status']) =>
      c.json({ status } satisfies NewsletterConfirmedWire)
    const { token } = checkFields(await readRecord(c), { token: ['text'] })
    const found = oneTimeTokens.take('newsletter-confirm', token)
    if (typeof found === 'string') return answer(found === 'expired' ? 'expired' : 'invalid')
    if (newsletter.isSubscribed(found.email)) return answer('already_confirmed')
    welcome(found.email, found.locale, found.source, siteOf(c))
    return answer('confirmed')
  })

  routes.post('/newsletter/unsubscribe', async (c) => {
    const { token } = checkFields(await readRecord(c), { token: ['text'] })
    const email = tokens.unseal('newsletter', token)
    if (!email) return c.json({ status: 'invalid' } satisfies NewsletterLeftWire)
    const status = newsletter.isSubscribed(email) ? 'unsubscribed' : 'already'
    newsletter.leave(email, now())
    return c.json({ status, email } satisfies NewsletterLeftWire)
  })

  return routes
}
