// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isAnyModalOpen } from '../../state/openModals/openModals'
import { UndoRegion } from './UndoRegion'
import { createUndoToasts } from './undoToasts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const pass = (ms: number) => act(() => void vi.advanceTimersByTime(ms))

test('a notice waits as long as it has the focus, whatever the pointer does and also while another window is used', () => {
  const toasts = createUndoToasts()
  render(<UndoRegion toasts={toasts} onUndo={vi.fn()} />)
  act(() => toasts.show({ kind: 'portfolio', id: 'mine', name: 'Mine' }))
  const undo = screen.getByRole('button', { name: 'Undo' })
  act(() => undo.focus())

  fireEvent.pointerLeave(screen.getByText('Portfolio "Mine" removed'))
  pass(8000)
  // What a browser sends when its window is left: the focus stays where it is.
  fireEvent.blur(undo)
  pass(8000)
  expect(undo.isConnected).toBe(true)
  // Otherwise a new version would reload the page, and nothing could be undone.
  expect(isAnyModalOpen()).toBe(true)
  act(() => undo.blur())
  pass(8000)
  expect(undo.isConnected).toBe(false)
  expect(isAnyModalOpen()).toBe(false)
})

test('after a click on one notice, the time of the next one runs on, though the pointer crosses it at once', () => {
  const toasts = createUndoToasts()
  render(<UndoRegion toasts={toasts} onUndo={vi.fn()} />)
  for (const name of ['Mine', 'Yours']) act(() => toasts.show({ kind: 'portfolio', id: name, name }))
  const undo = screen.getAllByRole('button', { name: 'Undo' })[0] as HTMLElement
  act(() => undo.focus())
  fireEvent.click(undo)
  const next = screen.getByText('Portfolio "Mine" removed')
  fireEvent.pointerEnter(next)
  fireEvent.pointerLeave(next)
  pass(8000)
  expect(next.isConnected).toBe(false)
})
