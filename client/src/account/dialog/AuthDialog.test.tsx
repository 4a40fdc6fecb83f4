// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { AuthContext, type AuthContextValue, GUEST } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { sendWindowEvent } from '../../services/windowEvents'
import { openAuth } from '../../state/auth/authDialog'
import { AuthDialog } from './AuthDialog'
import { AuthDialogHost } from './AuthDialogHost'

const mail = vi.hoisted(() => ({ arrive: () => {} }))
vi.mock('./accountMail', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  mailResetLink: () =>
    new Promise<void>((resolve) => {
      mail.arrive = resolve
    }),
}))

test.each([
  ['waits reads that the link was sent', false],
  ['goes back meanwhile keeps on typing', true],
])('anyone who asks for a reset link and %s', async (_, goesBack) => {
  render(
    <LanguageProvider>
      <AuthContext value={GUEST}>
        <AuthDialog request={{ mode: 'login', email: 'jo@example.com' }} onClose={() => {}} />
      </AuthContext>
    </LanguageProvider>,
  )
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }), { detail: 1 })
  press('Forgot password?')
  press('Send reset link')
  if (goesBack) press('Back')
  await act(async () => mail.arrive())
  expect(screen.queryByText('Check your inbox') === null).toBe(goesBack)
  expect(screen.queryByLabelText('Password') !== null).toBe(goesBack)
})

test('once the code is right, the dialog leaves the focus to the form behind it', () => {
  const onClose = vi.fn()
  const screenFor = (person: AuthContextValue) => (
    <LanguageProvider>
      <AuthContext value={person}>
        {person.user && <input aria-label="Behind" autoFocus />}
        <AuthDialog request={{ mode: 'login' }} onClose={onClose} />
      </AuthContext>
    </LanguageProvider>
  )
  const secondFactor = { factorId: 'app', verify: async () => {}, cancel: async () => {} }
  const { rerender } = render(screenFor({ ...GUEST, secondFactor }))
  expect(document.activeElement).toBe(screen.getByLabelText('6-digit code'))
  rerender(screenFor(signedIn()))
  expect(onClose).toHaveBeenCalledOnce()
  expect(document.activeElement).toBe(screen.getByLabelText('Behind'))
})

test('the dialog closes when the account turns out to be deleted, since that message would lie behind it', async () => {
  render(
    <LanguageProvider>
      <AuthContext value={GUEST}>
        <AuthDialogHost />
      </AuthContext>
    </LanguageProvider>,
  )
  act(() => openAuth('login'))
  expect(await screen.findByRole('dialog')).toBeTruthy()
  act(() => sendWindowEvent('talvo-account-deleted', { userId: 'ada' }))
  expect(screen.queryByRole('dialog')).toBeNull()
})
