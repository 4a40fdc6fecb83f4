// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { formatMarginalRate } from './marginalRate'
import { ProportionBar } from './ProportionBar'
import { ResponsiveYearTable } from './ResponsiveYearTable'
import { toBreakdownSegments } from './shares'
import { useBreakdownView } from './useBreakdownView'

afterEach(cleanup)

const segmentsOf = (...values: number[]) =>
  toBreakdownSegments(
    values.map((value, index) => ({ label: `Part ${index}`, value, color: '#123456' })),
    (value) => `$${value}`,
    'en',
  )

test('a chart keeps the form that its first parts asked for, and the person has the last word', () => {
  const view = renderHook(({ count, key }) => useBreakdownView(count, key), {
    initialProps: { count: 0, key: 'rent' },
  })
  const show = (count: number, key = 'rent') => {
    view.rerender({ count, key })
    return view.result.current[0]
  }
  expect(show(5)).toBe('default')
  expect(show(6)).toBe('default')
  expect(show(6, 'buy')).toBe('alt')
  expect(show(0, 'buy')).toBe('default')
  expect(show(5, 'buy')).toBe('default')
  act(() => view.result.current[1]('alt'))
  expect(show(2, 'rent')).toBe('alt')
})

test('the parts of a bar are reached by keyboard and held; one that vanishes lets go', async () => {
  const user = userEvent.setup()
  const report = vi.fn()
  const bar = (...values: number[]) => (
    <ProportionBar segments={segmentsOf(...values)} ariaLabel="Costs" onActiveChange={report} />
  )
  const { rerender, container } = render(bar(50, 30, 20))
  const part = (index: number) => screen.getByRole('button', { name: new RegExp(`Part ${index}`) })
  await user.tab()
  expect(part(0)).toBe(document.activeElement)
  await user.keyboard('{End}')
  expect(part(2)).toBe(document.activeElement)
  await user.keyboard('{ArrowRight}{ArrowLeft}{Enter}')
  expect(part(2).getAttribute('aria-pressed')).toBe('true')
  await user.keyboard('{Escape}')
  expect(part(2).getAttribute('aria-pressed')).toBe('false')
  expect(report).toHaveBeenLastCalledWith(null)

  await user.keyboard('{Enter}')
  expect(report).toHaveBeenLastCalledWith('2')
  rerender(bar(50, 30, 0))
  expect(report).toHaveBeenLastCalledWith(null)
  expect(container.querySelector('[data-faded="true"]')).toBeNull()
  rerender(bar(0, 0, 0))
  expect(container.innerHTML).toBe('')
})

test('a folded year shows its total, and opens to show the rest', () => {
  render(
    <LanguageProvider>
      <ResponsiveYearTable
        mobileMode="minibar"
        rows={[
          { year: 2027, paid: 10, gains: 2 },
          { year: 2028, paid: 0, gains: 0 },
        ]}
        rowKey={({ year }) => year}
        barGroup={{
          values: ({ paid, gains }) => [paid, gains],
          colors: ['#123456', '#654321'],
          labels: ['Paid', 'Gains'],
          formatTotal: (total) => `total ${total}`,
        }}
        columns={[
          { key: 'year', label: 'Year', render: ({ year }) => year },
          { key: 'paid', label: 'Paid', group: 'In', render: ({ paid }) => `$${paid}` },
          { key: 'gains', label: 'Gains', render: ({ gains }) => `$${gains}` },
        ]}
      />
    </LanguageProvider>,
  )
  const [first, second] = screen.getAllByRole('button')
  expect(first?.textContent).toBe('2027total 12$2Gains')
  expect(second?.textContent).toContain('total 0')
  fireEvent.click(first as HTMLElement)
  expect(first?.getAttribute('aria-expanded')).toBe('true')
  expect(screen.getByRole('heading', { name: 'In' }).parentElement?.textContent).toBe('InPaid$10')
})

test('a marginal rate is rounded without the errors of binary fractions', () => {
  expect([
    formatMarginalRate(29.649999999992, 'en'),
    formatMarginalRate(28.499999999985, 'en', 0),
    formatMarginalRate(36.117500000014, 'fr'),
  ]).toEqual(['29.7%', '29%', '36,1\u00a0%'])
})
