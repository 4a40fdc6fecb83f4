// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { UndoRegion } from './UndoRegion'
import { createUndoToasts } from './undoToasts'

test('a notice waits as long as it has the focus, whatever the pointer does and also while another window is used', () => {
  vi.useFakeTimers()
  const toasts = createUndoToasts()
  render(<UndoRegion toasts={toasts} onUndo={vi.fn()} />)
  const pass = () => act(() => void vi.advanceTimersByTime(8000))
  act(() => toasts.show({ kind: 'portfolio', id: 'mine', name: 'Mine' }))
  const undo = screen.getByRole('button', { name: 'Undo' })
  act(() => undo.focus())

  fireEvent.pointerLeave(screen.getByText('Portfolio "Mine" removed'))
  pass()
  // What a browser sends when its window is left: the focus stays where it is.
  fireEvent.blur(undo)
  pass()
  expect(undo.isConnected).toBe(true)
  act(() => undo.blur())
  pass()
  expect(undo.isConnected).toBe(false)
  vi.useRealTimers()
})
