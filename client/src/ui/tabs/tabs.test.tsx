// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { TabSelector } from './TabSelector'

function TwoWays() {
  const [value, setValue] = useState('past')
  const options = ['past', 'future'].map((key) => ({ key, label: key }))
  return <TabSelector options={options} value={value} onChange={setValue} ariaLabel="Direction" />
}

test('of two options, a press on the active one chooses the other, and a double click the pressed one', async () => {
  render(<TwoWays />)
  const user = userEvent.setup()
  const chosen = () => screen.getByRole('tab', { selected: true }).textContent
  await user.dblClick(screen.getByRole('tab', { name: 'future' }))
  expect(chosen()).toBe('future')
  await user.dblClick(screen.getByRole('tab', { name: 'future' }))
  expect(chosen()).toBe('future')
  fireEvent.click(screen.getByRole('tab', { name: 'future' }), { detail: 1 })
  expect(chosen()).toBe('past')
})
