// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isFocusLost } from '../overlay/focus'
import { SLIDE_PANE_EXIT_MS, SlidePanes } from './SlidePanes'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const pane = (index: number) => (
  <SlidePanes index={index}>
    <button type="button">{`In pane ${index}`}</button>
  </SlidePanes>
)

test.each([true, false])('a pane that slides out can’t keep the focus; had it: %s', (hasFocus) => {
  const { rerender } = render(pane(0))
  const leaving = screen.getByText('In pane 0')
  if (hasFocus) leaving.focus()
  rerender(pane(1))
  expect(isFocusLost()).toBe(true)
  act(() => void vi.advanceTimersByTime(SLIDE_PANE_EXIT_MS / 2))
  expect(leaving.closest('[inert]')).not.toBeNull()
  act(() => void vi.advanceTimersByTime(SLIDE_PANE_EXIT_MS / 2))
  expect(leaving.isConnected).toBe(false)
})
