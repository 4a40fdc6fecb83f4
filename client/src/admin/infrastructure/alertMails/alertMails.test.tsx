// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import type { AlertEventSetting } from '../../../data/wire/admin/alertMails'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { AddressField } from './AddressField'
import { AlertEmailSettings } from './AlertEmailSettings'
import { gapsIn, toEventName } from './events'

test.each([
  ['  Disk  Full! ', 'disk_full'],
  ['Été', 't'],
  ['!!!', ''],
])('an alert typed as "%s" is named "%s"', (typed, name) => {
  expect(toEventName(typed)).toBe(name)
})

test.each([
  [
    'no_row orphan_row live orphan_row',
    '1 alert cannot fire — the code raises it and there is no row, so nothing is sent. 2 rows control nothing — configured for an event no code emits.',
  ],
  [
    'no_row no_row orphan_row',
    '2 alerts cannot fire — the code raises them and there is no row, so nothing is sent. 1 row controls nothing — configured for an event no code emits.',
  ],
  ['live disabled', ''],
])('what is missing with %s', (statuses, said) => {
  const events = statuses.split(' ').map((status) => ({ status }) as AlertEventSetting)
  expect(
    gapsIn(events)
      .map(({ count, meaning }) => count + meaning)
      .join(''),
  ).toBe(said)
})

test('an alert never loses its address, and a refused one can be mended', async () => {
  const user = userEvent.setup()
  const onSave = vi.fn(async () => false)
  render(<AddressField label="Send to" stored="ops@example.com" isBusy={false} onSave={onSave} />)
  const field = screen.getByRole<HTMLInputElement>('textbox')
  await user.clear(field)
  await user.tab()
  expect([field.value, onSave.mock.calls.length]).toEqual(['ops@example.com', 0])

  await user.clear(field)
  await user.type(field, 'ops{Tab}')
  expect([field.value, onSave.mock.calls.length]).toEqual(['ops', 0])
  expect(screen.getByText(/has an “@”. The alert keeps ops@example.com/)).toBeTruthy()

  await user.clear(field)
  await user.type(field, 'jo@example.com{Tab}')
  expect(screen.queryByText(/has an “@”/)).toBeNull()
  expect(onSave).toHaveBeenCalledExactlyOnceWith('jo@example.com')
  expect(field.value).toBe('jo@example.com')
})

test('a test that is asked for right after typing an address goes to that address', async () => {
  const event = {
    event_type: 'disk_full',
    label: 'Disk',
    description: '',
    category: 'custom',
    status: 'live',
  }
  let email_to = 'ops@example.com'
  const asked: string[] = []
  let save = () => {}
  vi.stubGlobal('fetch', async (_: string, { method = 'GET' }: RequestInit = {}) => {
    asked.push(`${method} ${email_to}`)
    if (method === 'PATCH') {
      await new Promise<void>((resolve) => {
        save = resolve
      })
      email_to = 'jo@example.com'
    }
    return Response.json({ events: [{ ...event, row: { enabled: true, email_to } }] })
  })
  const user = userEvent.setup()
  render(<AlertEmailSettings />, { wrapper: LanguageProvider })
  const field = await screen.findByRole('textbox', { name: 'Send Disk to' })
  await user.clear(field)
  await user.type(field, 'jo@example.com')
  await user.click(screen.getByRole('button', { name: 'Test' }))
  save()
  await screen.findByRole('button', { name: 'Sent' })
  expect(asked.slice(1)).toEqual(['PATCH ops@example.com', 'GET jo@example.com', 'POST jo@example.com'])
})
