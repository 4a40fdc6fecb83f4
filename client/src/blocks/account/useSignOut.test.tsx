// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { AuthContext, type AuthContextValue } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import type { LostPortfolio } from '../../state/portfolio/withoutCloudCopy'
import { settleConfirm, useConfirmQueue } from '../../state/questions/questions'
import { toastStore } from '../../state/toasts/toasts'
import { useSignOut } from './useSignOut'

const LOST = [
  { name: 'Retirement', isInCloud: true },
  { name: 'Cottage', isInCloud: false },
  { name: 'Retirement', isInCloud: true, isDebt: true },
] satisfies LostPortfolio[]

const open = (person: Partial<AuthContextValue>) =>
  renderHook(() => ({ signOut: useSignOut(), questions: useConfirmQueue() }), {
    wrapper: ({ children }) => (
      <LanguageProvider>
        <AuthContext value={{ ...signedIn(), ...person }}>{children}</AuthContext>
      </LanguageProvider>
    ),
  }).result

test('somebody whose financial profile alone would be lost is asked too', async () => {
  const logout = vi.fn(async () => {})
  const page = open({
    portfoliosLostByLogout: async () => [],
    isProfileLostByLogout: async () => true,
    logout,
  })
  await act(async () => void page.current.signOut())
  expect(page.current.questions).toMatchObject([
    { message: expect.stringMatching(/^Your income and the other figures/) },
  ])
  await act(async () => settleConfirm(page.current.questions[0]?.id ?? 0, false))
  expect(logout).not.toHaveBeenCalled()
})

test('on a slow network a sign-out says what it does, and asks once however often it is pressed', async () => {
  vi.useFakeTimers()
  const logout = vi.fn(() => new Promise<void>(() => {}))
  const portfoliosLostByLogout = () =>
    new Promise<LostPortfolio[]>((resolve) => setTimeout(() => resolve(LOST), 3000))
  const isProfileLostByLogout = async () => true
  const page = open({ portfoliosLostByLogout, isProfileLostByLogout, logout })
  void page.current.signOut()
  await act(() => vi.advanceTimersByTimeAsync(1000))
  void page.current.signOut()
  expect(toastStore.get().map(({ message }) => message)).toEqual([expect.stringContaining('Saving')])

  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(toastStore.get()).toEqual([])
  expect(page.current.questions).toMatchObject([
    {
      title: 'Sign out and delete this?',
      message:
        'Your portfolio “Cottage” is saved on this device only. Signing out deletes it.\n\n' +
        "Your latest changes to “Retirement” aren't in your account yet. Signing out deletes them.\n\n" +
        'The margin debt in “Retirement” is saved on this device only. Signing out deletes it.\n\n' +
        'Your income and the other figures of your financial profile aren’t all synced to your account. ' +
        'Signing out deletes them from this device.',
    },
  ])
  await act(async () => settleConfirm(page.current.questions[0]?.id ?? 0, true))
  expect(logout).toHaveBeenCalledOnce()

  // The sign-in service hangs, and somebody else has signed in.
  void page.current.signOut()
  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(page.current.questions).toHaveLength(1)
})
