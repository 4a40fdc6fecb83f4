// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { holding } from '../../../test/holdings'
import { createHoldingsTable } from './tableStore'

const gold = holding('PRIVATE-GOLD', 10, { bookValue: 50 }, { country: 'Unknown', sector: 'Unknown' })
const boughtMeanwhile = { ...gold, shares: 20, bookValue: 200 }
const withoutCost = { ...gold, bookValue: undefined }

test.each([
  ['the shares', { shares: '12' }, gold, [12, 60, undefined]],
  ['the shares, after a purchase', { shares: '12' }, boughtMeanwhile, [12, 120, undefined]],
  ['the shares, of unknown cost', { shares: '12' }, withoutCost, [12, undefined, undefined]],
  ['the price', { price: '55' }, gold, [undefined, undefined, 55]],
  ['nothing', {}, gold, [undefined, undefined, undefined]],
])(
  'an edit of %s keeps the average cost, and leaves the rest as it is by then',
  (_, typed, byThen, given) => {
    const updateHolding = vi.fn()
    const others = { refreshAccount: vi.fn(), removeHolding: vi.fn(), removeAccount: vi.fn() }
    const table = createHoldingsTable({ updateHolding, ...others }, null)
    table.startEdit(gold)
    table.typeEdit(typed)
    table.commitEdit(byThen)
    expect(updateHolding).toHaveBeenCalledExactlyOnceWith(gold.id, ...given)
  },
)
