// Stands in for the sign-in of another service, such as Google. A real service knows who owns an address. Here, a code
// in the outbox proves it.
import { randomInt } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { Backend } from '../app'
import { composeMessage } from '../messages'
import { invalid, Refusal } from '../refusal'
import { languageOf, siteOf } from '../site'
import { type Account, normalizeAddress } from './accounts'
import { isAddress } from './checks'
import { type Limit, LIMITS } from './limits'
import { hashToken } from './oneTimeTokens'
import { addressPage, codePage, overPage } from './otherServicePages'
import type { SignIn } from './signIn'

const PHONE_RETURN = 'ca.talvo.app://auth/callback'
/** Where the desktop shell waits for the person to return from the browser, on a port of its own. */
const DESKTOP_RETURN = /^http:\/\/127\.0\.0\.1:\d+\/auth\/callback$/

/** Only these addresses are allowed: any other site would receive the sign-in. */
function returnAddress(asked: string, site: string): string {
  const isOurs =
    asked === PHONE_RETURN ||
    DESKTOP_RETURN.test(asked) ||
    (URL.canParse(asked) && new URL(asked).origin === site)
  return isOurs ? asked : `${site}/app`
}

function returnWith(c: Context, redirectTo: string, answer: Record<string, string>) {
  const address = new URL(redirectTo)
  for (const [name, value] of Object.entries(answer)) address.searchParams.set(name, value)
  return c.redirect(address.href, 303)
}

/** The account with this address, which may have a password too, or a new one. */
function accountOf({ accounts }: SignIn, given: Pick<Account, 'email' | 'language'> & { name: string }) {
  const { email, language, name } = given
  const known = accounts.findByAddress(email)
  if (known) {
    return known.providers.includes('google')
      ? known
      : accounts.change(known.id, { providers: [...known.providers, 'google'] })
  }
  const { id } = accounts.create({ email, language, providers: ['google'], data: { full_name: name } })
  return accounts.confirm(id, email)
}

export function otherServiceRoutes({ signIn }: Backend) {
  const { oneTimeTokens, limits, outbox } = signIn
  const routes = new Hono()

  routes.use(async (c, next) => {
    await next()
    c.header('Content-Security-Policy', "default-src 'none'; style-src 'unsafe-inline'; base-uri 'none'")
    c.header('X-Frame-Options', 'DENY')
    c.header('Referrer-Policy', 'no-referrer')
  })

  /** Counts another try, and returns true if there were too many. */
  const isOver = (what: string, limit: Limit) => {
    try {
      limits.count(what, limit)
      return false
    } catch (error) {
      if (error instanceof Refusal) return true
      throw error
    }
  }

  const readForm = async (c: Context) => {
    const form = await c.req.parseBody().catch(() => {
      throw invalid('The body is not a form.')
    })
    const field = (name: string) => (typeof form[name] === 'string' ? form[name].trim() : '')
    return { field, language: languageOf(c, field('language')) }
  }

  routes.get('/', (c) => {
    const { provider, redirect_to = '', code_challenge = '', code_challenge_method = '' } = c.req.query()
    const language = languageOf(c, c.req.query('language'))
    const redirectTo = returnAddress(redirect_to, siteOf(c))
    if (provider !== 'google' || !code_challenge || code_challenge_method.toLowerCase() !== 's256') {
      return returnWith(c, redirectTo, {
        error: 'invalid_request',
        error_description: 'Unknown way to sign in.',
      })
    }
    const passage = oneTimeTokens.issue('passage', { redirectTo, codeChallenge: code_challenge })
    const other = new URL(c.req.url)
    other.searchParams.set('language', language === 'fr' ? 'en' : 'fr')
    return c.html(addressPage({ language, passage, otherLanguage: other.search }))
  })

  routes.post('/', async (c) => {
    const { field, language } = await readForm(c)
    const [passage, name, address] = [field('passage'), field('name'), field('email')]
    const found = oneTimeTokens.find('passage', passage)
    if (typeof found === 'string') return c.html(overPage({ language, site: siteOf(c) }), 400)
    if (field('answer') === 'cancel') {
      oneTimeTokens.take('passage', passage)
      return returnWith(c, found.redirectTo, { error: 'access_denied', error_description: 'Cancelled.' })
    }
    const again = { language, passage, name, address }
    if (!isAddress(address)) return c.html(addressPage({ ...again, problem: 'address' }), 400)
    const email = normalizeAddress(address)
    if (isOver(`passage ${email}`, LIMITS.messages)) {
      return c.html(addressPage({ ...again, problem: 'limit' }), 429)
    }
    const code = String(randomInt(1_000_000)).padStart(6, '0')
    const proof = oneTimeTokens.issue('proof', { ...found, email, name, codeHash: hashToken(code) })
    oneTimeTokens.take('passage', passage)
    outbox.send(composeMessage('proof', language, email, code))
    return c.html(codePage({ language, proof, email }))
  })

  routes.post('/code', async (c) => {
    const { field, language } = await readForm(c)
    const proof = field('proof')
    const found = oneTimeTokens.find('proof', proof)
    if (typeof found === 'string') return c.html(overPage({ language, site: siteOf(c) }), 400)
    const { email, name, codeHash, codeChallenge, redirectTo } = found
    if (isOver(`proof ${email}`, LIMITS.guesses)) {
      return c.html(codePage({ language, proof, email, problem: 'limit' }), 429)
    }
    if (hashToken(field('code').replace(/\s/g, '')) !== codeHash) {
      return c.html(codePage({ language, proof, email, problem: 'code' }), 400)
    }
    oneTimeTokens.take('proof', proof)
    limits.forget(`proof ${email}`)
    const account = accountOf(signIn, { email, language, name })
    if (!account) return c.html(overPage({ language, site: siteOf(c) }), 400)
    const code = oneTimeTokens.issue('code', { accountId: account.id, codeChallenge })
    return returnWith(c, redirectTo, { code })
  })

  return routes
}
