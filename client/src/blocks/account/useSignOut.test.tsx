// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { AuthContext } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { settleConfirm, useConfirmQueue } from '../../state/questions/questions'
import { toastStore } from '../../state/toasts/toasts'
import { useSignOut } from './useSignOut'

test('on a slow network a sign-out says what it does, and asks once however often it is pressed', async () => {
  vi.useFakeTimers()
  const logout = vi.fn(async () => {})
  const portfoliosLostByLogout = () =>
    new Promise<string[]>((resolve) => setTimeout(() => resolve(['Cottage']), 3000))
  const { result } = renderHook(() => ({ signOut: useSignOut(), questions: useConfirmQueue() }), {
    wrapper: ({ children }) => (
      <LanguageProvider>
        <AuthContext value={{ ...signedIn(), portfoliosLostByLogout, logout }}>{children}</AuthContext>
      </LanguageProvider>
    ),
  })
  void result.current.signOut()
  await act(() => vi.advanceTimersByTimeAsync(1000))
  void result.current.signOut()
  expect(toastStore.get().map(({ message }) => message)).toEqual([expect.stringContaining('Saving')])

  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(toastStore.get()).toEqual([])
  expect(result.current.questions).toEqual([expect.objectContaining({ title: 'Sign out and delete this?' })])
  await act(async () => settleConfirm(result.current.questions[0]?.id ?? 0, true))
  expect(logout).toHaveBeenCalledOnce()
})
