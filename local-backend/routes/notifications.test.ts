import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'

type Caller = Awaited<ReturnType<ReturnType<typeof testBackend>['as']>>

const seenBy = async (person: Caller) => {
  const { notifications, unread } = (await person('GET', '/api/notifications')).body
  return [notifications.map((notice: { title_en: string }) => notice.title_en).join(), unread]
}

test('everybody reads and removes notices for themselves', async () => {
  const { call, as } = testBackend()
  const [ann, bob] = [await as('ann'), await as('bob')]
  const ids: string[] = []
  for (const title_en of ['First', 'Second', 'Third']) {
    ids.push((await call('POST', '/__test/notices', { title_en })).body.id)
  }
  expect(await seenBy(ann)).toEqual(['Third,Second,First', 3])
  await ann('PATCH', `/api/notifications/${ids[0]}/read`)
  await ann('DELETE', `/api/notifications/${ids[1]}`)
  expect(await seenBy(ann)).toEqual(['Third,First', 1])
  await ann('POST', '/api/notifications/read-all')
  expect(await seenBy(ann)).toEqual(['Third,First', 0])
  expect(await seenBy(bob)).toEqual(['Third,Second,First', 3])
})

test('a person who signs up later has missed nothing, and a correction reaches those who have read it', async () => {
  const { call, as } = testBackend()
  const at = (now: string) => call('POST', '/__test/clock', { now })
  const ann = await as('ann', { createdAt: '2026-01-01T00:00:00.000Z' })
  const bob = await as('bob', { createdAt: '2026-03-01T00:00:00.000Z' })
  await at('2026-02-01T00:00:00Z')
  const { id } = (await call('POST', '/__test/notices', { title_en: 'Mistkae', type: 'warning' })).body
  await ann('PATCH', `/api/notifications/${id}/read`)
  await at('2026-03-02T00:00:00Z')
  await call('PATCH', `/__test/notices/${id}`, { title_en: 'Mistake' })
  expect((await ann('GET', '/api/notifications')).body).toMatchObject({
    notifications: [
      {
        title_en: 'Mistake',
        type: 'warning',
        created_at: '2026-02-01T00:00:00.000Z',
        updated_at: '2026-03-02T00:00:00.000Z',
        read_at: '2026-02-01T00:00:00.000Z',
      },
    ],
    unread: 0,
  })
  expect(await seenBy(bob)).toEqual(['', 0])
})

test.each([
  ['GET', ''],
  ['PATCH', '/some/read'],
  ['POST', '/read-all'],
  ['DELETE', '/some'],
])('%s /notifications%s without a session', async (method, path) => {
  const { call } = testBackend()
  expect((await call(method, `/api/notifications${path}`)).status).toBe(401)
})

test('a notice that there never was', async () => {
  const ann = await testBackend().as('ann')
  expect((await ann('DELETE', '/api/notifications/none')).status).toBe(404)
  expect((await ann('PATCH', '/api/notifications/none/read')).status).toBe(404)
})
