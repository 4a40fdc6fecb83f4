// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { beforeEach, expect, test, vi } from 'vitest'
import type { WaitlistEntryWire } from '../../data/wire/admin/waitlist'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { AdminWaitlist } from './AdminWaitlist'
import { groupWaitlistEntries, NO_FILTER, type WaitlistFilter } from './groupEntries'

const entry = (name: string, broker_guess: string, more: Partial<WaitlistEntryWire> = {}) => ({
  id: name,
  email: `${name}@example.ca`,
  broker_guess,
  submitted_at: '2026-03-05T12:00:00Z',
  notified_at: null,
  ...more,
})

const NOTIFIED_AT = '2026-03-06T12:00:00Z'
const GROUPS = [
  { broker: 'Disnat', entries: [entry('ann', 'Disnat', { notified_at: NOTIFIED_AT })] },
  {
    broker: 'IBKR',
    entries: [
      entry('bob', 'IBKR', { user_details: 'Two accounts' }),
      entry('cid', 'ibkr ', { submitted_at: '2026-01-02T12:00:00Z' }),
      entry('dan', 'IBKR', { notified_at: NOTIFIED_AT }),
    ],
  },
  { broker: 'Qtrade', entries: [entry('eve', 'Qtrade')] },
]

test.each<[Partial<WaitlistFilter>, string[]]>([
  [{}, ['IBKR: bob cid dan', 'Qtrade: eve', 'Disnat: ann']],
  [{ search: ' ' }, ['IBKR: bob cid dan', 'Qtrade: eve', 'Disnat: ann']],
  [{ search: 'CID@' }, ['ibkr : cid']],
  [{ search: 'two', withNote: true }, ['IBKR: bob']],
  [{ status: 'notified' }, ['Disnat: ann', 'IBKR: dan']],
  [{ status: 'waiting' }, ['IBKR: bob cid', 'Qtrade: eve']],
])('%o leaves %o', (filter, shown) => {
  const groups = groupWaitlistEntries(GROUPS, { ...NO_FILTER, ...filter })
  expect(groups.map(({ broker, entries }) => `${broker}: ${entries.map(({ id }) => id).join(' ')}`)).toEqual(
    shown,
  )
  const ibkr = groups.find(({ key }) => key === 'ibkr')
  if (ibkr) expect(ibkr.everybody).toEqual({ waiting: 2, notified: 1 })
})

test('the oldest request counts, wherever it stands', () => {
  const [ibkr] = groupWaitlistEntries(GROUPS, NO_FILTER)
  expect(ibkr?.oldest_submitted_at).toBe('2026-01-02T12:00:00Z')
})

const fetched = vi.fn<typeof fetch>()
beforeEach(() => {
  fetched.mockReset()
  vi.stubGlobal('fetch', fetched)
})

test('a button tells how many are mailed, a double press mails once, and a failure leaves the question', async () => {
  const user = userEvent.setup()
  const answers = [
    { status: 500, body: { error: 'Mail is down' } },
    { status: 200, body: { sent: 2, failed: 1 } },
  ]
  fetched.mockImplementation(async (_, request) => {
    const answer = request?.method === 'POST' ? answers.shift() : { status: 200, body: { groups: GROUPS } }
    return new Response(JSON.stringify(answer?.body), { status: answer?.status })
  })
  const mailed = () => fetched.mock.calls.filter(([, request]) => request?.method === 'POST')
  render(
    <LanguageProvider>
      <AdminWaitlist />
    </LanguageProvider>,
  )
  await user.type(await screen.findByRole('searchbox'), 'cid')
  await user.dblClick(screen.getByRole('button', { name: 'Notify (2)' }))
  expect(mailed()).toHaveLength(0)

  await user.dblClick(screen.getByRole('button', { name: 'Confirm (2)' }))
  expect((await screen.findByRole('alert')).textContent).toContain('Mail is down')
  expect(mailed()).toHaveLength(1)
  await user.click(screen.getByRole('button', { name: 'Confirm (2)' }))
  await screen.findByText('Notified 2 users for ibkr · 1 failed')
  expect(mailed().map(([, request]) => request?.body)).toEqual(Array(2).fill('{"broker":"ibkr "}'))
})

test('one Escape leaves the new name of a broker, though names are suggested', async () => {
  const user = userEvent.setup()
  fetched.mockImplementation(async () => new Response(JSON.stringify({ groups: GROUPS })))
  render(
    <LanguageProvider>
      <AdminWaitlist />
    </LanguageProvider>,
  )
  const [rename] = await screen.findAllByRole('button', { name: 'Rename / merge' })
  if (rename) await user.click(rename)
  expect(screen.getByRole('listbox', { name: 'Existing brokers' })).toBeTruthy()
  await user.keyboard('{Escape}')
  expect(screen.queryByRole('combobox', { name: 'New broker name' })).toBeNull()
})
