// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { ActionMenu } from '../actionMenu/ActionMenu'
import { CustomSelect, SELECT_CLOSE_MS } from '../select/CustomSelect'

/** Presses without a pause. The browser counts them, whatever lies under the pointer by then. */
function pressQuickly(times: number, underPointer: () => Element) {
  for (let detail = 1; detail <= times; detail++) {
    const press = { detail }
    // A press that is prevented doesn't take the focus either.
    const isHeard = fireEvent.mouseDown(underPointer(), press)
    expect(fireEvent.click(underPointer(), press)).toBe(isHeard)
  }
}

const removed = vi.fn()

function List() {
  const [names, setNames] = useState(['Visa', 'Car', 'Boat'])
  return names.map((name) => (
    <button
      key={name}
      type="button"
      onClick={() => {
        removed(name)
        setNames(names.filter((other) => other !== name))
      }}
    >
      Remove
    </button>
  ))
}

test('a double click on a bin removes one line, and quick presses go on line after line', () => {
  render(<List />)
  const firstBin = () => screen.getAllByRole('button')[0] as Element
  pressQuickly(2, firstBin)
  expect(removed.mock.calls).toEqual([['Visa']])
  pressQuickly(3, firstBin)
  expect(removed.mock.calls).toEqual([['Visa'], ['Car'], ['Boat']])
})

test('a double click doesn’t press what the same button has become', () => {
  const Row = () => {
    const [isEdited, setIsEdited] = useState(false)
    return (
      <button type="button" aria-label={isEdited ? 'Save' : 'Edit'} onClick={() => setIsEdited(!isEdited)} />
    )
  }
  render(<Row />)
  const button = screen.getByRole('button')
  pressQuickly(2, () => button)
  expect(button.ariaLabel).toBe('Save')
  pressQuickly(1, () => button)
  expect(button.ariaLabel).toBe('Edit')
})

test('quick presses on what stays the same all count, also on a label and then on its box', () => {
  const more = vi.fn()
  render(
    <>
      <button type="button" onClick={more}>
        +1
      </button>
      <label>
        <span>Pension</span>
        <input type="checkbox" />
      </label>
    </>,
  )
  pressQuickly(4, () => screen.getByRole('button'))
  expect(more).toHaveBeenCalledTimes(4)
  const box = screen.getByRole<HTMLInputElement>('checkbox')
  const places = [screen.getByText('Pension'), box]
  places.forEach((place, index) => fireEvent.click(place, { detail: index + 1 }))
  expect(box.checked).toBe(false)
})

test('a double click on the button of a menu or of a list leaves it open', () => {
  render(
    <>
      <ActionMenu label="More" items={[{ key: 'edit', label: 'Edit', onSelect: vi.fn() }]} />
      <CustomSelect value="" onChange={vi.fn()}>
        <option value="all">All</option>
      </CustomSelect>
    </>,
  )
  vi.useFakeTimers()
  for (const button of [screen.getByRole('button'), screen.getByRole('combobox')]) {
    pressQuickly(2, () => button)
    act(() => void vi.advanceTimersByTime(SELECT_CLOSE_MS))
    expect(button.ariaExpanded).toBe('true')
  }
  vi.useRealTimers()
})

test('a double click selects a word in a dialog whose text has just changed', () => {
  const Countdown = () => {
    const [seconds, setSeconds] = useState(30)
    return (
      <div role="dialog" onClick={() => setSeconds(seconds - 1)}>
        <p>We have sent it to ana@example.com.</p>
        {seconds}
      </div>
    )
  }
  render(<Countdown />)
  const press = { detail: 2 }
  fireEvent.click(screen.getByText(/We have sent/), { detail: 1 })
  expect(screen.getByRole('dialog').textContent).toContain('29')
  expect(fireEvent.mouseDown(screen.getByText(/We have sent/), press)).toBe(true)
})
