// @vitest-environment jsdom
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { beforeEach, expect, test, vi } from 'vitest'
import type { MissionDecision, TriageOutcome } from '../../../data/wire/admin/mission'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { decision } from '../testRecords'
import { UndoToastProvider } from '../undo/UndoToastProvider'
import { DecisionsCard } from './DecisionsCard'

const STATUS = { acted: 'approved', watching: 'snoozed', dismissed: 'rejected', open: 'pending' }

let decisions: MissionDecision[] = []
/** Requests whose path contains this text fail. */
let broken = ''
let sent: string[] = []

/** Lists decisions and takes what is decided, as the backend does. */
const backend = vi.fn<typeof fetch>(async (input, init) => {
  const { pathname, searchParams } = new URL(input as string)
  const id = pathname.split('/').at(-2) ?? ''
  if (init?.method === 'PATCH') {
    const { outcome } = JSON.parse(init.body as string) as { outcome: TriageOutcome }
    sent.push(`${id} ${outcome}`)
    if (id === broken) return new Response('{}', { status: 500 })
    decisions = decisions.map((one) => (one.id === id ? { ...one, status: STATUS[outcome] } : one))
    return new Response('{}')
  }
  const isArchive = searchParams.get('status') === 'archive'
  const all = decisions.filter(({ status }) => (status !== 'pending') === isArchive)
  const items = all.slice(0, Number(searchParams.get('limit')))
  return new Response(JSON.stringify({ items, total: all.length }))
})

beforeEach(() => {
  localStorage.clear()
  vi.stubGlobal('fetch', backend)
  broken = ''
  sent = []
  decisions = ['Ash', 'Birch', 'Cedar'].map((title) => decision({ id: title, title, source: 'manual' }))
})

const screenful = (isArchive: boolean) => (
  <LanguageProvider>
    <UndoToastProvider>
      <DecisionsCard isArchive={isArchive} />
    </UndoToastProvider>
  </LanguageProvider>
)
const shows = (...titles: string[]) =>
  waitFor(() => {
    const shown = ['Ash', 'Birch', 'Cedar'].filter((title) => screen.queryByTitle(title))
    expect(shown).toEqual(titles)
  })
const undo = () => fireEvent.keyDown(document.body, { key: 'z', ctrlKey: true })
const press = (name: string | RegExp) =>
  fireEvent.click(screen.getAllByRole('button', { name })[0] as Element)

test('each of several is decided by itself, whether it shows or not, and taken back by itself', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  render(screenful(false))
  for (const box of await screen.findAllByRole('checkbox')) fireEvent.click(box)
  press('Urgent')
  await shows()
  expect(screen.getByText('No decision matches the current filters.')).toBeTruthy()

  broken = 'Birch'
  press('Mark as acted')
  await screen.findByText('Acted on 2 decisions')
  expect(screen.getByText('1 selected')).toBeTruthy()
  press('All severities')
  await shows('Birch')

  broken = 'Ash'
  undo()
  await screen.findByText('Acted on 1 decision')
  await shows('Birch', 'Cedar')
  broken = ''
  undo()
  await shows('Ash', 'Birch', 'Cedar')
  expect(warn.mock.calls.map(([tag]) => tag)).toEqual([
    '[mission/decision-bulk]',
    '[mission/decision-bulk-undo] failed',
  ])
})

test('what is taken back after the other view was opened goes from there, with what it was before', async () => {
  const { rerender } = render(screenful(false))
  await shows('Ash', 'Birch', 'Cedar')
  press('Watch')
  await shows('Birch', 'Cedar')
  rerender(screenful(true))
  await shows('Ash')
  press('Reopen')
  await shows()
  rerender(screenful(false))
  await shows('Ash', 'Birch', 'Cedar')
  undo()
  await shows('Birch', 'Cedar')
  undo()
  await shows('Ash', 'Birch', 'Cedar')
  expect(sent).toEqual(['Ash watching', 'Ash open', 'Ash watching', 'Ash open'])
})

test('keys in a row go to what has the focus', async () => {
  const user = userEvent.setup()
  render(screenful(false))
  await shows('Ash', 'Birch', 'Cedar')
  const [row] = screen.getAllByRole('button', { name: 'Show details' })
  const [box] = screen.getAllByRole('checkbox')
  box?.focus()
  await user.keyboard(' ')
  expect([row?.getAttribute('aria-expanded'), (box as HTMLInputElement).checked]).toEqual(['false', true])
  row?.focus()
  await user.keyboard(' ')
  expect(row?.getAttribute('aria-expanded')).toBe('true')
})

test('the list grows by five until all of it is there', async () => {
  decisions = Array.from({ length: 12 }, (_, place) => decision({ id: `d${place}`, title: `Tree ${place}` }))
  render(screenful(false))
  for (const label of ['Load 5 more (12 total)', 'Load 2 more (12 total)']) {
    const more = await screen.findByRole('button', { name: label })
    await waitFor(() => expect(more).toHaveProperty('disabled', false))
    fireEvent.click(more)
  }
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(12))
  expect(screen.queryByRole('button', { name: /^Load/ })).toBeNull()
})
