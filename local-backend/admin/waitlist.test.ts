import { expect, test } from 'vitest'
import type { WaitlistEntryWire, WaitlistGroupWire } from '../../client/src/data/wire/admin/waitlist'
import { testBackend } from '../testBackend'

/** A waitlist with an operator who looks after it. */
async function openWaitlist() {
  const { call, as } = testBackend()
  const sam = await as('sam', { isOperator: true })
  const ask = (name: string, broker: string, language = 'en') =>
    call(
      'POST',
      '/api/csv-waitlist',
      {
        email: `${name}@example.ca`,
        broker_guess: broker,
        file_size_bytes: 40,
        file_first_line: 'Titre;Solde',
        file_encoding: 'UTF-8',
        sanitized_file: null,
        user_details: null,
        notifiedAt: 'never',
      },
      { 'X-Talvo-Lang': language },
    )
  const list = async (): Promise<WaitlistGroupWire[]> =>
    (await sam('GET', '/api/admin/csv-waitlist')).body.groups
  const find = async (name: string) =>
    (await list()).flatMap(({ entries }) => entries).find(({ email }) => email.startsWith(name))
  const act = async (what: string, body: object) =>
    (await sam('POST', `/api/admin/csv-waitlist/${what}`, body)).body
  const mails = async (): Promise<string[]> => (await call('GET', '/__test/outbox')).body
  const badge = async () => (await sam('GET', '/api/admin/csv-waitlist/unread-count')).body.waiting
  return { sam, ask, list, find, act, mails, badge }
}

/** Describes each group as "IBKR: ann bob*", with a star for people who have been told. */
const describe = (groups: readonly WaitlistGroupWire[]) =>
  groups.map(({ broker, entries }) => {
    const name = ({ email, notified_at: told }: WaitlistEntryWire) => email.split('@')[0] + (told ? '*' : '')
    return `${broker}: ${entries.map(name).join(' ')}`
  })

test('everybody who waits for a broker is told once, in their language', async () => {
  const { ask, list, find, act, mails, badge } = await openWaitlist()
  await ask('ann', 'IBKR')
  await ask('bob', 'ibkr ', 'fr')
  await ask('cid', 'Disnat')
  await ask('dan', 'IBKR')
  const dan = await find('dan')
  expect(await act('notify', { entry_ids: [dan?.id] })).toEqual({ sent: 1, failed: 0 })
  expect(await badge()).toBe(3)

  const twice = await Promise.all([act('notify', { broker: ' ibkr' }), act('notify', { broker: 'IBKR' })])
  expect(twice.map(({ sent }) => sent)).toEqual(expect.arrayContaining([0, 2]))
  expect(describe(await list())).toEqual(['IBKR: ann* bob* dan*', 'Disnat: cid'])
  expect((await mails()).map((mail) => /To: (\w+)[^]*Subject: (.*)/.exec(mail)?.slice(1).join(' '))).toEqual([
    'dan Talvo can read your broker’s files now',
    'ann Talvo can read your broker’s files now',
    'bob Talvo lit maintenant les fichiers de votre courtier',
  ])

  // Somebody who asks again after the message still waits: the import doesn't work for them.
  await ask('ann', 'ibkr')
  expect([await badge(), await act('notify', { broker: 'ibkr' })]).toEqual([2, { sent: 1, failed: 0 }])
})

test('two names of one broker become one, and nobody is told twice for it', async () => {
  const { ask, list, act } = await openWaitlist()
  for (const name of ['ann', 'bob']) await ask(name, 'IBKR')
  for (const name of ['bob', 'cid']) await ask(name, 'Interactive')
  await act('notify', { broker: 'Interactive' })
  await act('rename-broker', { from: 'ibkr', to: ' interactive ' })
  expect(describe(await list())).toEqual(['interactive: bob* cid* ann'])
  await act('rename-broker', { from: 'interactive', to: 'Interactive' })
  expect(describe(await list())).toEqual(['Interactive: bob* cid* ann'])
  for (const to of [' ', 'x'.repeat(101)]) {
    expect((await act('rename-broker', { from: 'Interactive', to })).code).toBe('INVALID_INPUT')
  }
  expect((await act('rename-broker', { from: 'Nobody', to: 'Interactive' })).code).toBe('NOT_FOUND')
})

test('what is archived is gone: those who were told, one person, or the whole broker', async () => {
  const { sam, ask, list, find, act } = await openWaitlist()
  for (const name of ['ann', 'bob', 'cid']) await ask(name, 'IBKR')
  await ask('dan', 'Disnat')
  await act('notify', { entry_ids: [(await find('ann'))?.id] })
  await act('archive-group', { broker: 'ibkr', only_notified: true })
  expect(describe(await list())).toEqual(['IBKR: bob cid', 'Disnat: dan'])
  await sam('DELETE', `/api/admin/csv-waitlist/${(await find('bob'))?.id}`)
  await act('archive-group', { broker: 'Disnat', only_notified: false })
  expect(describe(await list())).toEqual(['IBKR: cid'])
  expect((await act('archive-group', { broker: 'IBKR' })).code).toBe('INVALID_INPUT')
})
