import { Hono } from 'hono'
import type { ActiveSessionsWire, SessionsEndedWire } from '../../client/src/data/wire/account'
import type { Backend } from '../app'
import { notFound } from '../refusal'
import { lastUse } from '../signIn/sessions'

const EXPORTS = { times: 1, withinMs: 3_600_000 }

/** Where somebody is signed in, what is stored about them, and how to delete it. */
export function ownDataRoutes({ people, signIn, personalData, now }: Backend) {
  const { sessions, limits } = signIn
  const routes = new Hono()

  routes.get('/auth/sessions', async (c) => {
    const person = await people.require(c)
    return c.json({
      sessions: sessions.listOf(person.id).map((session) => ({
        id: session.id,
        device: session.device ?? '',
        ip: session.ip ?? '',
        lastActiveAt: new Date(lastUse(session)).toISOString(),
        isCurrent: session.id === person.sessionId,
      })),
    } satisfies ActiveSessionsWire)
  })

  routes.delete('/auth/sessions', async (c) => {
    const { id, sessionId } = await people.require(c)
    const revoked = signIn.endAllBut(sessionId, id)
    return c.json({ revoked } satisfies SessionsEndedWire)
  })

  routes.delete('/auth/sessions/:id', async (c) => {
    const { id } = await people.require(c)
    // Also if the session has ended by itself: a stranger may sign out after asking for another address.
    signIn.endWaysInto(id)
    const ended = sessions.endWhere(id, (session) => session.id === c.req.param('id'))
    if (ended === 0) throw notFound('such session')
    return c.json({})
  })

  routes.get('/auth/export', async (c) => {
    const { id } = await people.require(c)
    limits.count(`export ${id}`, EXPORTS)
    const told = { exportedAt: new Date(now()).toISOString(), ...personalData.tell(id) }
    return c.body(`${JSON.stringify(told, null, 2)}\n`, 200, {
      'Content-Type': 'application/json; charset=utf-8',
      'Cache-Control': 'no-store',
    })
  })

  routes.delete('/auth/account', async (c) => {
    personalData.forget((await people.require(c)).id)
    // If this answer was stored, it would contain the person's id again.
    c.header('Cache-Control', 'no-store')
    return c.json({})
  })

  return routes
}
