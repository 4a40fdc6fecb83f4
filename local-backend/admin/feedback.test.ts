import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'
import { readSentiment } from './sentiment'

test.each([
  ['Great tool, thank you!', null, 'positive'],
  ['It doesn’t load and I see an error', null, 'negative'],
  ['Le calcul ne fonctionne pas', null, 'negative'],
  ['J’aime le graphique, mais l’impôt est faux', null, 'mixed'],
  ['Bonjour, no problem. Where do I enter my RRSP?', null, 'neutral'],
  ['', 1, 'negative'],
  ['', 3, 'neutral'],
])('“%s” with %s stars sounds %s', (message, rating, label) => {
  expect(readSentiment(message, rating).label).toBe(label)
})

const feedback = (fields: object) => ({
  tool_key: 'mortgage',
  rating: null,
  message: '',
  metadata: { platform: 'Linux', screenWidth: 390 },
  tool_snapshot: { price: '500000' },
  ...fields,
})

test('operators find feedback by what it is, and settle it', async () => {
  const { as } = testBackend()
  const [jo, sam] = [await as('jo'), await as('sam', { isOperator: true })]
  await jo('POST', '/api/auth/profile', { username: 'jroy', display_name: 'Jo', language: 'fr' })
  await jo('POST', '/api/feedback', feedback({ message: 'Wrong rate' }))
  await jo('POST', '/api/feedback', feedback({ tool_key: 'car', rating: 5 }))
  const list = async (query: string) =>
    (await sam('GET', `/api/admin/feedback?${query}&limit=50`)).body.feedback
  const count = async () => (await sam('GET', '/api/admin/feedback/unread-count')).body
  expect(await count()).toEqual({ new: 2, negativeNew: 1 })
  expect(await list('')).toMatchObject([{ tool_key: 'car' }, { tool_key: 'mortgage' }])
  const [{ id, ...row }] = await list('sentiment=negative')
  expect(row).toMatchObject({
    profiles: { username: 'jroy' },
    message: 'Wrong rate',
    tool_snapshot: { price: '500000' },
    status: 'new',
    admin_notes: null,
  })

  await sam('PATCH', `/api/admin/feedback/${id}`, { admin_notes: 'Rate of 2025' })
  await sam('PATCH', `/api/admin/feedback/${id}`, { status: 'resolved' })
  expect(await list('status=resolved&tool=mortgage')).toMatchObject([{ id, admin_notes: 'Rate of 2025' }])
  expect(await count()).toEqual({ new: 1, negativeNew: 0 })
  for (const body of [{ status: 'gone' }, {}, { admin_notes: null }]) {
    expect((await sam('PATCH', `/api/admin/feedback/${id}`, body)).status).toBe(400)
  }
  expect((await sam('PATCH', '/api/admin/feedback/none', { status: 'new' })).status).toBe(404)
})
