// @vitest-environment jsdom
import { render, screen, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { isFocusLost } from '../overlay/focus'
import { SlidePanes } from './SlidePanes'

const pane = (index: number) => (
  <SlidePanes index={index}>
    <button type="button">{`In pane ${index}`}</button>
  </SlidePanes>
)

test.each([true, false])('a pane that slides out can’t keep the focus; had it: %s', async (hasFocus) => {
  const { rerender } = render(pane(0))
  const leaving = screen.getByText('In pane 0')
  if (hasFocus) leaving.focus()
  rerender(pane(1))
  expect(isFocusLost()).toBe(true)
  await waitFor(() => expect(leaving.closest('[inert]')).not.toBeNull(), { interval: 5 })
  await waitFor(() => expect(leaving.isConnected).toBe(false))
})
