// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { signedIn } from '../../../../test/signedIn'
import { AuthContext } from '../../../state/auth/authContext'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { useSecurity } from './useSecurity'

vi.mock(
  '../../../services/backend/apiFetch',
  async () => (await import('../../../../test/plannedApi')).mockedApi,
)
vi.mock('../../../services/auth/authClient', () => {
  const data = { id: 'app', totp: { qr_code: '', secret: '' } }
  const done = async () => ({ data, error: null })
  const mfa = { enroll: done, challengeAndVerify: done, listFactors: async () => ({ data: null }) }
  return { authClient: async () => ({ mfa, updateUser: done }) }
})

test('nobody waits for a new address that a second factor has cancelled', async () => {
  const { result } = renderHook(() => useSecurity(true), {
    wrapper: ({ children }) => (
      <LanguageProvider>
        <AuthContext value={signedIn()}>{children}</AuthContext>
      </LanguageProvider>
    ),
  })
  await act(async () => result.current.emailChange.type('new@example.ca'))
  await act(() => result.current.emailChange.request())
  expect(result.current.emailChange.sentText).toContain('new@example.ca')
  await act(() => result.current.secondFactor.start())
  await act(async () => result.current.secondFactor.setCode('123456'))
  await act(() => result.current.secondFactor.verify())
  expect(result.current.secondFactor.isProtected).toBe(true)
  expect(result.current.emailChange.sentText).toBe('')
})
