import { Hono } from 'hono'
import type { NotificationsWire } from '../../client/src/data/wire/people'
import type { Backend } from '../app'
import { notFound } from '../refusal'

/** The operators' notices, as each person has left them. */
export function notificationRoutes({ people, notices }: Backend) {
  const routes = new Hono()
  const existing = (id: string) => {
    if (!notices.exists(id)) throw notFound('such notice')
    return id
  }

  routes.get('/notifications', async (c) => {
    const notifications = notices.listFor((await people.require(c)).id)
    const unread = notifications.filter(({ read_at }) => !read_at).length
    return c.json({ notifications, unread } satisfies NotificationsWire)
  })

  routes.post('/notifications/read-all', async (c) => {
    const { id } = await people.require(c)
    notices.markRead(
      id,
      notices.listFor(id).map((notice) => notice.id),
    )
    return c.json({})
  })

  routes.patch('/notifications/:id/read', async (c) => {
    const { id } = await people.require(c)
    notices.markRead(id, [existing(c.req.param('id'))])
    return c.json({})
  })

  routes.delete('/notifications/:id', async (c) => {
    const { id } = await people.require(c)
    notices.removeFor(id, existing(c.req.param('id')))
    return c.json({})
  })

  return routes
}
