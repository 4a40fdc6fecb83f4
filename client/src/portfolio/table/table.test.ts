import { beforeEach, expect, test, vi } from 'vitest'
import { holding } from '../../../test/holdings'
import { memoryStorage } from '../../../test/memoryStorage'
import {
  readColumnSettings,
  settingsOfPreset,
  withMovedSection,
  withRemoteSettings,
} from '../columns/columnSettings'
import { parseHoldingEdit } from './parseHoldingEdit'
import { nextSortState, orderedAccounts, sortHoldings, UNSORTED } from './sorting'

const storage = memoryStorage()
beforeEach(() => {
  storage.texts.clear()
  vi.stubGlobal('localStorage', storage)
})

test('a column dropped on another takes its place', () => {
  const first = readColumnSettings()
  const shown = first.order.filter((id) => first.visibility[id])
  expect(shown).toEqual(['price', 'shares', 'value', 'income'])
  const right = withMovedSection(first, 'price', 'value')
  expect(right.order).toEqual(['shares', 'value', 'price', 'income', 'cost', 'fundamentals'])
  expect(withMovedSection(right, 'income', 'shares').order[0]).toBe('income')
  expect(withMovedSection(first, 'price', 'price')).toBe(first)
})

test('stored and received settings lose what they can’t know', () => {
  storage.setItem('finance_cell_preset', 'compact')
  storage.setItem('finance_cell_visibility', '{"cost":true,"colour":true}')
  storage.setItem('finance_cell_order', '["value","colour"]')
  const settings = readColumnSettings()
  expect(settings.order).toEqual(['value', 'price', 'shares', 'cost', 'income', 'fundamentals'])
  expect(Object.keys(settings.visibility).filter((id) => settings.visibility[id as 'cost'])).toEqual([
    'value',
    'cost',
    'income',
  ])
  storage.setItem('finance_cell_order', '[')
  expect(readColumnSettings().order).toEqual(settingsOfPreset('compact').order)
  const remote = withRemoteSettings(settings, { column_preset: 'analyst', column_order: 'value' })
  expect(remote).toEqual({ ...settings, preset: 'analyst' })
})

test('three presses on a column: down, up, as it was', () => {
  const holdings = [holding('B', 2), holding('A', 2), holding('C', 1)]
  const tickers = (state: typeof UNSORTED) =>
    sortHoldings(holdings, state)
      .map(({ tickerData }) => tickerData.ticker)
      .join('')
  const once = nextSortState(UNSORTED, 'value')
  const twice = nextSortState(once, 'value')
  expect([once, twice, nextSortState(twice, 'value')].map(tickers)).toEqual(['BAC', 'CBA', 'BAC'])
  expect(tickers(nextSortState(once, 'ticker'))).toBe('ABC')
})

test('accounts keep the person’s order', () => {
  expect(orderedAccounts(['RRSP', 'TFSA', 'Old'], ['TFSA', 'New', 'RRSP'])).toEqual(['RRSP', 'TFSA', 'New'])
})

test.each([
  ['10', '5', { shares: 10, price: 5 }],
  ['10', '0', { shares: 10, price: undefined }],
  ['', '5', null],
  ['-1', '', null],
])('an edit of %o shares at %o', (shares, price, edit) => {
  expect(parseHoldingEdit(shares, price)).toEqual(edit)
})
