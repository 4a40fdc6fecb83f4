import { randomBytes } from 'node:crypto'
import { Hono } from 'hono'
import type { CookieConsentWire, WidgetTokenWire } from '../../client/src/data/wire/people'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { invalid } from '../refusal'

export function peopleRoutes(backend: Backend) {
  const { people, store, now, measures } = backend
  const routes = new Hono()
  const nowText = () => new Date(now()).toISOString()

  routes.get('/cookie-consent', async (c) => {
    const { id } = await people.require(c)
    return c.json({ record: store.get<NonNullable<CookieConsentWire['record']>>('cookie-consent', id) })
  })

  routes.post('/cookie-consent', async (c) => {
    const { id } = await people.require(c)
    const { version, choice } = checkFields(await readRecord(c), {
      version: ['number'],
      choice: ['object'],
      source: ['text'],
      expires_at: ['text'],
    })
    const { preferences, analytics } = checkFields(choice, {
      preferences: ['boolean'],
      analytics: ['boolean'],
    })
    store.put('cookie-consent', id, { version, preferences, analytics, updated_at: nowText() })
    return c.json({})
  })

  routes.post('/widget/token', async (c) => {
    const { id } = await people.require(c)
    const token = randomBytes(24).toString('base64url')
    store.put('widget-tokens', id, { token })
    return c.json({ token } satisfies WidgetTokenWire)
  })

  routes.post('/widget/token/revoke', async (c) => {
    store.remove('widget-tokens', (await people.require(c)).id)
    return c.json({})
  })

  routes.post('/telemetry/captcha', async (c) => {
    const { event } = await readRecord(c)
    if (event !== 'success' && event !== 'error' && event !== 'expired') throw invalid('Unknown event.')
    measures.botChallenges.count(event)
    return c.json({})
  })

  return routes
}
