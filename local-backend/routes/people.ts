import { randomBytes, randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import type {
  CookieConsentRequestWire,
  CookieConsentWire,
  NotificationWire,
  NotificationsWire,
  WidgetTokenWire,
} from '../../client/src/data/wire/people'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { invalid, notFound } from '../refusal'

/** What one person has done with a notice. */
interface NoticeMark {
  readAt?: string
  removed?: boolean
}

export const addNotice = ({ store, now }: Backend, notice: Partial<NotificationWire>) => {
  const at = new Date(now()).toISOString()
  const whole: NotificationWire = {
    id: randomUUID(),
    type: 'info',
    title_en: 'News',
    title_fr: 'Nouvelles',
    body_en: '',
    body_fr: '',
    created_at: at,
    updated_at: at,
    read_at: null,
    ...notice,
  }
  store.put('notices', whole.id, whole)
  return whole
}

export function peopleRoutes(backend: Backend) {
  const { people, store, now } = backend
  const routes = new Hono()
  const nowText = () => new Date(now()).toISOString()

  routes.get('/cookie-consent', async (c) => {
    const { id } = await people.require(c)
    return c.json({ record: store.get<NonNullable<CookieConsentWire['record']>>('cookie-consent', id) })
  })

  routes.post('/cookie-consent', async (c) => {
    const { id } = await people.require(c)
    const record = await readRecord(c)
    checkFields(record, { version: ['number'], choice: ['object'], source: ['text'], expires_at: ['text'] })
    const { version, choice } = record as unknown as CookieConsentRequestWire
    checkFields({ ...choice }, { preferences: ['boolean'], analytics: ['boolean'] })
    store.put('cookie-consent', id, {
      version,
      preferences: choice.preferences,
      analytics: choice.analytics,
      updated_at: nowText(),
    })
    return c.json({})
  })

  const markOf = (person: string, notice: string) =>
    store.get<NoticeMark>('notice-marks', `${person}/${notice}`) ?? {}
  const mark = (person: string, notice: string, change: NoticeMark) =>
    store.put('notice-marks', `${person}/${notice}`, { ...markOf(person, notice), ...change })
  const noticesFor = (person: string) =>
    store
      .list<NotificationWire>('notices')
      .filter(({ id }) => !markOf(person, id).removed)
      .map((notice) => ({ ...notice, read_at: markOf(person, notice.id).readAt ?? null }))
      .reverse()

  routes.get('/notifications', async (c) => {
    const notifications = noticesFor((await people.require(c)).id)
    return c.json({
      notifications,
      unread: notifications.filter(({ read_at }) => !read_at).length,
    } satisfies NotificationsWire)
  })

  routes.post('/notifications/read-all', async (c) => {
    const { id } = await people.require(c)
    store.atomically(() => {
      for (const notice of noticesFor(id)) if (!notice.read_at) mark(id, notice.id, { readAt: nowText() })
    })
    return c.json({})
  })

  routes.patch('/notifications/:id/read', async (c) => {
    const { id } = await people.require(c)
    const notice = c.req.param('id')
    if (!store.get('notices', notice)) throw notFound('such notice')
    if (!markOf(id, notice).readAt) mark(id, notice, { readAt: nowText() })
    return c.json({})
  })

  routes.delete('/notifications/:id', async (c) => {
    const { id } = await people.require(c)
    const notice = c.req.param('id')
    if (!store.get('notices', notice)) throw notFound('such notice')
    mark(id, notice, { removed: true })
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
    return c.json({})
  })

  return routes
}
