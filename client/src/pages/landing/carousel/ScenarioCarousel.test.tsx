// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { ScenarioCarousel } from './ScenarioCarousel'

beforeEach(() => vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const show = () => {
  const onOpenTool = vi.fn()
  render(
    <LanguageProvider>
      <ScenarioCarousel onOpenTool={onOpenTool} />
    </LanguageProvider>,
  )
  return onOpenTool
}
const pass = (ms: number) => act(() => void vi.advanceTimersByTime(ms))
const region = () => screen.getByRole('region')
const shown = () => document.querySelector('[data-shown="true"] .scenario__topic')?.textContent

test('the examples go on by themselves, but not under a mouse, and a finger stops them by the button alone', () => {
  show()
  pass(4_200)
  expect(shown()).toBe('Rent vs buy')
  fireEvent.pointerEnter(region(), { pointerType: 'mouse' })
  pass(10_000)
  expect(shown()).toBe('Rent vs buy')
  fireEvent.pointerLeave(region(), { pointerType: 'mouse' })
  pass(4_199)
  expect(shown()).toBe('Rent vs buy')
  pass(1)
  expect(shown()).toBe('Retirement')

  fireEvent.pointerEnter(region(), { pointerType: 'touch' })
  pass(4_200)
  expect(shown()).toBe('Debt')
  fireEvent.click(screen.getByRole('button', { name: 'Pause' }))
  pass(10_000)
  expect(shown()).toBe('Debt')
})

test('a step by hand wraps around, leaves the running interval alone, and takes the button along', () => {
  const onOpenTool = show()
  pass(4_000)
  // With Alt, the key is the browser's own, and goes back a page.
  expect(fireEvent.keyDown(region(), { key: 'ArrowLeft', altKey: true })).toBe(true)
  expect(shown()).toBe('Mortgage')
  fireEvent.keyDown(region(), { key: 'ArrowLeft' })
  expect(shown()).toBe('Paycheque')
  fireEvent.click(screen.getByRole('button', { name: /Break down my pay/ }))
  expect(onOpenTool).toHaveBeenCalledWith('payroll')
  pass(200)
  expect(shown()).toBe('Mortgage')
})

test('the figure runs up to its value in place', () => {
  show()
  const figure = () => document.querySelector('[data-shown="true"] strong')?.textContent
  expect(figure()).toBe('$347/mo')
  pass(1_000)
  expect(figure()).toBe('$2,313/mo')
})

test('with less motion, figures are final at once and the examples don’t change by themselves', () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true, addEventListener() {}, removeEventListener() {} }))
  show()
  expect(region().textContent).toContain('$500K, 20% down → $2,313/mo, at 4.94% over 25 years.')
  // No line may begin with the comma.
  expect(document.querySelector('.scenario__figure')?.textContent).toBe('$2,313/mo,')
  pass(20_000)
  expect(shown()).toBe('Mortgage')
})
