// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { sendWindowEvent } from '../../../services/windowEvents'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { RrifChart } from './RrifChart'

beforeEach(() => {
  localStorage.clear()
  render(
    <LanguageProvider>
      <RrifChart caption="Minimums" subtitle="By age" />
    </LanguageProvider>,
  )
})

const bar = (name: string) => screen.getByRole('button', { name })
const shownRate = () => document.querySelector('.rrif-chart__rate')?.textContent ?? null

test('every age from 55 to 95 has its rate, in both languages', async () => {
  const names = () => screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))
  expect(names()).toHaveLength(41)
  expect(names()).toEqual(
    expect.arrayContaining([
      'Age 55 · 2.86%',
      'Age 64 · 3.85%',
      'Age 65 · 4%',
      'Age 71 · 5.28%',
      'Age 95+ · 20%',
    ]),
  )
  expect(screen.getByRole('group', { name: 'Minimums. By age' }).textContent).toContain('95+ — caps at 20%')

  act(() => bar('Age 71 · 5.28%').focus())
  await act(async () => sendWindowEvent('talvo-restore-language', 'fr'))
  expect(shownRate()).toBe('71 ans · 5,28\u00a0%')
  expect(names().at(-1)).toBe('95 ans et plus · 20\u00a0%')
  expect(screen.getByText(/^71 — conversion obligatoire · 5,28/)).toBeTruthy()
})

test('the keyboard stops at the two ages that stand out', () => {
  const stops = screen.getAllByRole('button').filter(({ tabIndex }) => tabIndex === 0)
  expect(stops).toEqual([bar('Age 71 · 5.28%'), bar('Age 95+ · 20%')])
  act(() => stops[1]?.focus())
  expect(shownRate()).toBe('Age 95+ · 20%')
  // A click without a pointer: the Enter key, or a screen reader.
  fireEvent.click(bar('Age 95+ · 20%'), { detail: 0 })
  expect(shownRate()).toBeNull()
  fireEvent.click(bar('Age 95+ · 20%'), { detail: 0 })
  expect(shownRate()).toBe('Age 95+ · 20%')
  act(() => stops[1]?.blur())
  expect(shownRate()).toBeNull()
})

/** Some browsers focus what is pressed, others don't. */
const press = (element: HTMLElement, pointerType: string, focuses: boolean) => {
  fireEvent.pointerEnter(element, { pointerType })
  fireEvent.pointerDown(element, { pointerType })
  if (focuses) act(() => element.focus())
  fireEvent.click(element, { detail: 1 })
}

test.each([true, false])('a tap shows the rate and the next one hides it (focus: %s)', (focuses) => {
  const first = bar('Age 80 · 6.82%')
  press(first, 'touch', focuses)
  expect(shownRate()).toBe('Age 80 · 6.82%')
  press(first, 'touch', focuses)
  expect(shownRate()).toBeNull()
  press(first, 'touch', focuses)
  press(bar('Age 65 · 4%'), 'touch', focuses)
  expect(shownRate()).toBe('Age 65 · 4%')
})

test('a mouse shows the rate under it, and a click on that bar hides it', () => {
  const first = bar('Age 80 · 6.82%')
  fireEvent.pointerEnter(first, { pointerType: 'mouse' })
  expect(shownRate()).toBe('Age 80 · 6.82%')
  press(first, 'mouse', true)
  expect(shownRate()).toBeNull()
  fireEvent.pointerDown(first, { pointerType: 'mouse' })
  fireEvent.click(first, { detail: 1 })
  expect(shownRate()).toBe('Age 80 · 6.82%')
  fireEvent.pointerLeave(first.parentElement as HTMLElement, { pointerType: 'mouse' })
  expect(shownRate()).toBeNull()
})
