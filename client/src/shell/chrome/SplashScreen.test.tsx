// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { SplashScreen } from './SplashScreen'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each([
  ['with its fade once the first view is there', 600, 1100],
  ['after 2.3 seconds when that takes longer', 9000, 2300],
])('the start screen ends %s', (_situation, readyAt, end) => {
  let endedAt = -1
  const start = performance.now()
  const note = () => {
    if (endedAt < 0) endedAt = performance.now() - start
  }
  const draw = (isReady: boolean) => (
    <LanguageProvider>
      <SplashScreen isReady={isReady} onDone={note} />
    </LanguageProvider>
  )
  const { rerender } = render(draw(false))
  act(() => void vi.advanceTimersByTime(readyAt))
  rerender(draw(true))
  act(() => void vi.advanceTimersByTime(3000))
  expect(endedAt).toBe(end)
})
