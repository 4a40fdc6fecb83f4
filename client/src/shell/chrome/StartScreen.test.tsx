// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'

afterEach(() => void vi.useRealTimers())

test('the dark background of the start is removed even if the machine is too busy to draw the fade', async () => {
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
  // All timers that were due in the meantime run at once.
  act(() => void vi.advanceTimersByTime(5000))
  expect(container.innerHTML).toBe('')
  expect(dataset.starting).toBeUndefined()
})
