// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { UndoToastProvider, useUndoToast } from './UndoToastProvider'
import { TOAST_LIFETIME_MS } from './undoStack'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function openStack() {
  let push: ReturnType<typeof useUndoToast> = () => {}
  const Pusher = () => {
    push = useUndoToast()
    return (
      <>
        <input type="checkbox" aria-label="Tick" />
        <button type="button">Row</button>
      </>
    )
  }
  render(<Pusher />, { wrapper: UndoToastProvider })
  const undone: string[] = []
  return {
    undone,
    did: (label: string, canUndo = true) =>
      act(() => push({ label, undo: canUndo ? () => undone.push(label) : undefined })),
    /** Presses Ctrl+Z. Returns true if the key is left to the browser. */
    press: (options: object = {}, target: Element = document.body) =>
      fireEvent.keyDown(target, { key: 'z', ctrlKey: true, ...options }),
  }
}

test('Ctrl+Z takes back the latest that can be, and leaves the key to the browser otherwise', () => {
  const { undone, did, press } = openStack()
  expect(press()).toBe(true)
  did('first')
  did('second')
  did('committed', false)
  expect(press({ key: 'Z', ctrlKey: false, metaKey: true }, screen.getByText('Row'))).toBe(false)
  expect(press()).toBe(false)
  expect(press()).toBe(true)
  expect(undone).toEqual(['second', 'first'])
  expect(screen.getByText('committed')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Undo' })).toBeNull()
})

test('it means something else in a field, with Shift and once the notice has gone', () => {
  const { undone, did, press } = openStack()
  did('first')
  expect(press({}, screen.getByLabelText('Tick'))).toBe(true)
  expect(press({ shiftKey: true })).toBe(true)
  act(() => void vi.advanceTimersByTime(TOAST_LIFETIME_MS - 1))
  expect(screen.getByText('first')).toBeTruthy()
  act(() => void vi.advanceTimersByTime(1))
  expect(press()).toBe(true)
  expect(undone).toEqual([])
})
