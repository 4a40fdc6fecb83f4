// @vitest-environment jsdom
import { render, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { ConfirmDialogHost } from '../../ui/dialog/ConfirmDialogHost'
import { AdminEmails } from './AdminEmails'

test('a list that has grown too old is loaded again before the operator hears of it', async () => {
  const user = userEvent.setup()
  let loads = 0
  const tokens: string[] = []
  vi.stubGlobal('fetch', async (_: string, request?: { method?: string; body?: string }) => {
    if (request?.method === 'POST') {
      const { action_token } = JSON.parse(request.body ?? '')
      tokens.push(action_token)
      const isOld = action_token === 'token 1'
      return new Response(isOld ? '{"code":"TOKEN_EXPIRED"}' : '{}', { status: isOld ? 409 : 200 })
    }
    const row = {
      email: 'ann@example.ca',
      cohort: 'newer than this page',
      subscribed_at: 'some day',
      account_created_at: '2026-03-05T12:00:00Z',
    }
    return new Response(JSON.stringify({ rows: [{ ...row, action_token: `token ${++loads}` }], total: 1 }))
  })
  render(
    <LanguageProvider>
      <AdminEmails />
      <ConfirmDialogHost />
    </LanguageProvider>,
  )
  const suppress = async () => {
    await user.click(await screen.findByRole('button', { name: 'Suppress ann@example.ca' }))
    const question = within(await screen.findByRole('dialog'))
    question.getByText(/Its owner will get no sign-in link/)
    await user.click(question.getByRole('button', { name: 'Suppress' }))
  }
  await suppress()
  await screen.findByText('Admin session expired (15 min) — list refreshed. Try again.')
  expect(loads).toBe(2)

  // The message was about the former list, and disappears with it.
  await user.click(screen.getByRole('button', { name: 'Both' }))
  await vi.waitFor(() =>
    expect(screen.getByRole<HTMLButtonElement>('button', { name: /^Suppress ann/ }).disabled).toBe(false),
  )
  expect(screen.queryByRole('alert')).toBeNull()
  await suppress()
  await vi.waitFor(() => expect(loads).toBe(4))
  expect(tokens).toEqual(['token 1', 'token 3'])
})

test('counts that the backend leaves out are unknown, not zero', async () => {
  const answer = {
    rows: [{ email: 'ann@example.ca', cohort: 'both' }],
    metrics: { total: null, subscribers: 3 },
  }
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(answer)))
  render(
    <LanguageProvider>
      <AdminEmails />
    </LanguageProvider>,
  )
  expect(await screen.findByText('Showing 1 of —')).toBeTruthy()
  const counts = screen.getAllByRole('definition').map(({ textContent }) => textContent)
  expect(counts).toEqual(['—', '3', '—', '—', '—', '—'])
})
