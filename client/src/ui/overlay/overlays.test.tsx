// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { notify } from '../../state/questions/questions'
import { ActionMenu } from '../actionMenu/ActionMenu'
import { AnimatedPanelSlot } from '../collapsible/AnimatedPanelSlot'
import { PanelPill } from '../collapsible/PanelPill'
import { ConfirmDialog } from '../dialog/ConfirmDialog'
import { ConfirmDialogHost } from '../dialog/ConfirmDialogHost'
import { Dialog } from '../dialog/Dialog'
import { useSwipe } from '../gestures/useSwipe'
import { BottomSheet } from '../sheet/BottomSheet'
import { getScrollContainer } from './scroll'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  // What one test has begun to swallow must not be swallowed in the next one.
  act(() => void vi.runAllTimers())
  vi.useRealTimers()
})

test('Enter answers the dialog on top, never the one that it covers', async () => {
  const remove = vi.fn()
  render(
    <>
      <ConfirmDialog open tone="danger" message="Remove it all?" onConfirm={remove} onCancel={() => {}} />
      <ConfirmDialogHost />
    </>,
  )
  await act(async () => void notify({ message: 'Your export is ready.' }))
  fireEvent.keyDown(screen.getByRole('button', { name: 'OK' }), { key: 'Enter' })
  act(() => void vi.runAllTimers())
  expect(remove).not.toHaveBeenCalled()
})

test('a dialog that closes below another one leaves the focus there, and gets it to where it belongs later', () => {
  const page = (...open: boolean[]) => (
    <>
      <button type="button">Export</button>
      {open.map((isOpen, place) => (
        <ConfirmDialog
          key={place}
          open={isOpen}
          message={`${place}`}
          onConfirm={() => {}}
          onCancel={() => {}}
        />
      ))}
    </>
  )
  const { rerender } = render(page(false, false))
  const opener = screen.getByRole('button', { name: 'Export' })
  opener.focus()
  rerender(page(true, false))
  rerender(page(true, true))
  const focused = document.activeElement
  expect(focused).not.toBe(opener)
  rerender(page(false, true))
  expect(document.activeElement).toBe(focused)
  rerender(page(false, false))
  expect(document.activeElement).toBe(opener)
})

test('a double click on a button that opens a question neither closes nor answers it', () => {
  const answer = vi.fn()
  render(
    <ConfirmDialog
      open
      message="Remove it all?"
      onConfirm={() => answer('yes')}
      onCancel={() => answer('no')}
    />,
  )
  const backdrop = screen.getByRole('dialog').parentElement as HTMLElement
  const places = [backdrop, ...screen.getAllByRole('button')]
  for (const place of places) fireEvent.click(place, { detail: 2 })
  act(() => void vi.runAllTimers())
  expect(answer).not.toHaveBeenCalled()
  for (const place of places) {
    fireEvent.click(place, { detail: 1 })
    act(() => void vi.runAllTimers())
  }
  expect(answer.mock.calls.flat()).toEqual(['no', 'no', 'yes'])
})

test('a double click in a dialog that it closes acts once, and presses nothing that the dialog has covered', () => {
  const [save, open] = [vi.fn(), vi.fn()]
  function Page() {
    const [isOpen, setIsOpen] = useState(true)
    return (
      <>
        <button type="button" onClick={open}>
          Below
        </button>
        <Dialog open={isOpen} onClose={() => setIsOpen(false)} title="Export">
          {(close) => (
            <button
              type="button"
              onClick={() => {
                save()
                close()
              }}
            >
              All fields
            </button>
          )}
        </Dialog>
      </>
    )
  }
  render(<Page />)
  act(() => void vi.advanceTimersByTime(1000))
  const choice = screen.getByRole('button', { name: 'All fields' })
  fireEvent.click(choice, { detail: 1 })
  fireEvent.click(choice, { detail: 2 })
  act(() => void vi.advanceTimersByTime(200))
  expect(screen.queryByRole('dialog')).toBeNull()
  fireEvent.click(screen.getByText('Below'), { detail: 2 })
  expect([save.mock.calls.length, open.mock.calls.length]).toEqual([1, 0])
})

test('a double click in a menu doesn’t press what the menu has covered', () => {
  const open = vi.fn()
  render(
    <>
      <ActionMenu label="Actions" items={[{ key: 'edit', label: 'Edit', onSelect: () => {} }]} />
      <button type="button" onClick={open}>
        Below
      </button>
    </>,
  )
  fireEvent.click(screen.getByRole('button', { name: 'Actions' }), { detail: 1 })
  fireEvent.click(screen.getByRole('menuitem', { name: 'Edit' }), { detail: 1 })
  // The second press can come just before the half second is over, and be released later.
  act(() => void vi.advanceTimersByTime(600))
  fireEvent.click(screen.getByText('Below'), { detail: 2 })
  expect(open).not.toHaveBeenCalled()
})

test('just after a menu has closed, a double click elsewhere selects the word there', () => {
  render(
    <>
      <ActionMenu label="Actions" items={[{ key: 'edit', label: 'Edit', onSelect: () => {} }]} />
      <input aria-label="Shares" />
    </>,
  )
  fireEvent.click(screen.getByRole('button', { name: 'Actions' }), { detail: 1 })
  fireEvent.click(screen.getByRole('menuitem', { name: 'Edit' }), { detail: 1 })
  const field = screen.getByRole('textbox')
  // The browser selects the word unless the press is prevented.
  const presses = [1, 2].map((detail) => fireEvent.mouseDown(field, { detail }))
  expect(presses).toEqual([true, true])
})

test('a double click opens a panel, and doesn’t close it again', () => {
  function Panel() {
    const [isOpen, setIsOpen] = useState(false)
    const pill = <PanelPill icon={null} label="Fees" onOpen={() => setIsOpen(true)} />
    return (
      <AnimatedPanelSlot collapsed={!isOpen} pill={pill}>
        <h2 onClick={() => setIsOpen(false)}>Fees of each fund</h2>
      </AnimatedPanelSlot>
    )
  }
  render(<Panel />)
  fireEvent.click(screen.getByRole('button', { name: 'Fees' }), { detail: 1 })
  fireEvent.click(screen.getByRole('heading'), { detail: 2 })
  act(() => void vi.runAllTimers())
  expect(screen.queryByRole('button', { name: 'Fees' })).toBeNull()
})

test('a swipe in a sheet doesn’t change the view behind it', () => {
  const leaveView = vi.fn()
  function View() {
    const { bind } = useSwipe({ direction: 'horizontal', onSwipeLeft: leaveView })
    return (
      <div {...bind} data-testid="view">
        <BottomSheet open onClose={() => {}} labelledBy="title" closeLabel="Close">
          <p>Details</p>
        </BottomSheet>
      </div>
    )
  }
  render(<View />)
  Element.prototype.setPointerCapture = () => {}
  const swipe = (element: HTMLElement) => {
    const pointer = { pointerId: 1, pointerType: 'touch', button: 0 }
    fireEvent.pointerDown(element, { ...pointer, clientX: 200 })
    fireEvent.pointerMove(element, { ...pointer, clientX: 100 })
    fireEvent.pointerUp(element, pointer)
  }
  swipe(screen.getByText('Details'))
  expect(leaveView).not.toHaveBeenCalled()
  swipe(screen.getByTestId('view'))
  expect(leaveView).toHaveBeenCalledOnce()
})

test('a sheet that is drawn again while it closes calls the latest `onClose`', () => {
  const answers: string[] = []
  const sheet = (typed: string) => (
    <BottomSheet open onClose={() => answers.push(typed)} labelledBy="title" closeLabel="Close">
      {typed}
    </BottomSheet>
  )
  const { rerender } = render(sheet('1'))
  fireEvent.keyDown(document.body, { key: 'Escape' })
  rerender(sheet('12'))
  act(() => void vi.runAllTimers())
  expect(answers).toEqual(['12'])
})

test('the scrolling element of the desktop shell is found even while a sheet blocks scrolling', () => {
  const root = document.createElement('div')
  root.id = 'root'
  root.style.overflowY = 'auto'
  document.body.append(root)
  render(
    <BottomSheet open onClose={() => {}} labelledBy="title" closeLabel="Close">
      Details
    </BottomSheet>,
  )
  expect(root.style.overflowY).toBe('hidden')
  expect(getScrollContainer()).toBe(root)
  root.remove()
})
