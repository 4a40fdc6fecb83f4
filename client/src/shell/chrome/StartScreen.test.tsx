// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'

afterEach(() => void vi.useRealTimers())

test('a machine too busy to draw the fade is not left with the dark ground of the start', async () => {
  const { dataset } = document.documentElement
  dataset.starting = ''
  const { StartScreen } = await import('./StartScreen')
  vi.useFakeTimers()
  const { container } = render(
    <MemoryRouter>
      <LanguageProvider>
        <StartScreen />
      </LanguageProvider>
    </MemoryRouter>,
  )
  // All that was due meanwhile happens at once.
  act(() => void vi.advanceTimersByTime(5000))
  expect(container.innerHTML).toBe('')
  expect(dataset.starting).toBeUndefined()
})
