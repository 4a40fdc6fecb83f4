// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { apiFetch } from '../../services/backend/apiFetch'
import { AuthContext, GUEST } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { useEmailVerification } from './useEmailVerification'

vi.mock('../../services/backend/apiFetch')

beforeEach(() => {
  vi.useFakeTimers()
  refreshProfile.mockClear()
})
afterEach(() => void vi.useRealTimers())

const refused = (code: string, retryAfterMs?: number) =>
  ({
    ok: false,
    error: { status: 429, code, message: '', devMessage: '', retryable: true, retryAfterMs },
  }) as const

const refreshProfile = vi.fn(async () => null)
const wrapper = ({ children }: { children: ReactNode }) => (
  <LanguageProvider>
    <AuthContext value={{ ...GUEST, refreshProfile }}>{children}</AuthContext>
  </LanguageProvider>
)

async function sendOnce(answer: Awaited<ReturnType<typeof apiFetch>>) {
  vi.mocked(apiFetch).mockResolvedValue(answer)
  const { result } = renderHook(useEmailVerification, { wrapper })
  await act(() => result.current.send())
  return result
}

test('anyone who asks again too soon sees how long to wait, and can then ask', async () => {
  const verification = await sendOnce(refused('RATE_LIMITED', 30_000))
  expect(verification.current.message).toBe('Link sent. You can ask for another in 30s.')
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(verification.current.message).toContain('29s')
  const calls = vi.mocked(apiFetch).mock.calls.length
  await act(() => verification.current.send())
  expect(apiFetch).toHaveBeenCalledTimes(calls)
  await act(() => vi.advanceTimersByTimeAsync(29_000))
  expect(verification.current).toMatchObject({ message: '', isBusy: false })
})

test.each([
  ['a link', { ok: true, data: {} }, /another in 45s/, true],
  ['a confirmed address', { ok: true, data: { alreadyVerified: true } }, /already confirmed/, false],
  ['a mailbox that refuses', refused('EMAIL_SUPPRESSED'), /keep bouncing/, false],
  ['an outage', refused('UNKNOWN'), /on our end/, false],
] as const)('%s', async (_, answer, message, isBusy) => {
  const verification = await sendOnce(answer)
  expect(verification.current.message).toMatch(message)
  expect(verification.current.isBusy).toBe(isBusy)
  // If the address is confirmed already, the profile in this page is out of date.
  expect(refreshProfile).toHaveBeenCalledTimes(message.test('already confirmed') ? 1 : 0)
})
