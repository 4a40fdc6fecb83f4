// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { holding, portfolio } from '../../../test/holdings'
import { fakePhone } from '../../services/hosts/fakePhone'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { useHomeWidget } from './homeWidget'
import { setWidgetMasked } from './widgetMask'

const phone = fakePhone()
const sent = () =>
  phone.calls.filter(({ name }) => name === 'Widget.updateWidget').map(({ options }) => options)
const source = (shares: number, currency = 'CAD') => ({
  collection: { portfolios: [portfolio('a', [holding('XIC.TO', shares, {}, { currency })])], activeId: 'a' },
  rates: { CAD: 1 },
  signedIn: true,
})

// The first call loads the code of the native side, which wouldn't work with stopped clocks.
beforeAll(() => Promise.all([phoneBridge.updateWidget({}), phoneBridge.minimize()]))
beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2026-06-03T15:00:00Z') })
  localStorage.clear()
  phone.calls.length = 0
})
afterEach(() => void vi.useRealTimers())

test('the widget is updated a moment after a change, and at once when amounts are hidden', async () => {
  const { rerender } = renderHook((shown) => useHomeWidget(shown, null), { initialProps: source(1) })
  await vi.advanceTimersByTimeAsync(1999)
  rerender(source(5))
  await vi.advanceTimersByTimeAsync(1999)
  expect(sent()).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(sent()).toMatchObject([{ totalValue: '$50', refreshLang: 'en', refreshMasked: 'false' }])
  setWidgetMasked(true)
  await vi.advanceTimersByTimeAsync(0)
  expect(sent().at(-1)).toMatchObject({ totalValue: 'Day: —', refreshMasked: 'true' })
  phone.send('App.appStateChange', { isActive: false })
  await vi.advanceTimersByTimeAsync(0)
  expect(sent()).toHaveLength(3)
})

test('a total that lacks a rate is never sent', async () => {
  renderHook(() => useHomeWidget(source(1, 'EUR'), null))
  await vi.advanceTimersByTimeAsync(2000)
  expect(sent()).toEqual([])
})

test('a security has its latest price in each portfolio', async () => {
  const priced = (id: string, price: number, cachedAt: string) =>
    portfolio(id, [holding('XIC.TO', 1, {}, { price, cachedAt })])
  const portfolios = [priced('a', 10, '2026-06-02T15:00:00Z'), priced('b', 12, '2026-06-03T14:00:00Z')]
  const shown = { ...source(1), collection: { portfolios, activeId: 'a' } }
  renderHook(() => useHomeWidget(shown, null))
  await vi.advanceTimersByTimeAsync(2000)
  expect(sent()).toMatchObject([{ totalValue: '$24' }])
})
