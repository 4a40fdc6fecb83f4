// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { Dialog } from '../../../ui/dialog/Dialog'
import { SettingsConfirmCard } from './SettingsConfirmCard'

const MISMATCH = 'Doesn’t match — try again.'

test.each([
  ['an address in other letters and with spaces', 'Jo@Example.com ', ' jo@example.COM', true, false],
  ['another address', 'jo@example.com', 'jo@example.org', false, true],
  ['a word in other letters', 'DELETE', 'delete', false, true],
  ['nothing yet', 'DELETE', '', false, false],
  ['nothing to type', undefined, null, true, false],
])('%s', (_, expected, typed, canConfirm, isWrong) => {
  const body = 'This action is irreversible.'
  const props = { tone: 'danger', title: 'Sure?', body, confirmLabel: 'Go', fr: false } as const
  const calls = { onConfirm: vi.fn(), onCancel: vi.fn() }
  const card = (busy: boolean) => (
    <SettingsConfirmCard {...props} {...calls} expectedConfirmation={expected} busy={busy} />
  )
  const { rerender } = render(card(false))
  // Screen readers say it before the focused field or button.
  expect(screen.getByRole('alertdialog', { name: 'Sure?', description: body })).toBeDefined()
  const input = screen.queryByRole('textbox')
  expect(input === null).toBe(typed === null)
  if (input && typed) fireEvent.change(input, { target: { value: typed } })
  const confirm = screen.getByRole<HTMLButtonElement>('button', { name: 'Go' })
  expect([!confirm.disabled, screen.queryByText(MISMATCH) !== null]).toEqual([canConfirm, isWrong])
  rerender(card(true))
  expect(confirm.disabled).toBe(true)
})

test('Escape answers the question and leaves the dialog open; while it is carried out it does neither', () => {
  const [onCancel, onClose] = [vi.fn(), vi.fn()]
  const props = { tone: 'warning', title: 'Sure?', body: '', confirmLabel: 'Go', fr: false } as const
  const dialog = (busy: boolean) => (
    <Dialog open title="Settings" onClose={onClose}>
      <SettingsConfirmCard {...props} busy={busy} onConfirm={() => {}} onCancel={onCancel} />
    </Dialog>
  )
  const { rerender } = render(dialog(true))
  const press = () => fireEvent.keyDown(document.activeElement ?? document.body, { key: 'Escape' })
  // The key counts as used even now: otherwise the dialog itself would close.
  expect([press(), onCancel.mock.calls.length]).toEqual([false, 0])
  rerender(dialog(false))
  press()
  expect(onCancel).toHaveBeenCalledOnce()
  expect(document.querySelector('[data-leaving="true"]')).toBeNull()
})
