// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { UnavailableState } from './UnavailableState'

afterEach(() => void vi.useRealTimers())

test('the time of the return is shown until it has passed', () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 16, 58) })
  render(
    <LanguageProvider>
      <UnavailableState eta={new Date(2026, 11, 31, 17).toISOString()} />
    </LanguageProvider>,
  )
  expect(screen.getByText(/^Estimated back: Dec/)).toBeTruthy()
  act(() => void vi.advanceTimersByTime(2 * 60_000))
  expect(screen.queryByText(/^Estimated back/)).toBeNull()
})
