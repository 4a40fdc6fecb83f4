// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { holding } from '../../../test/holdings'
import { createHoldingsTable } from './tableStore'

const gold = holding('PRIVATE-GOLD', 10, {}, { country: 'Unknown', sector: 'Unknown' })

test.each([
  ['the shares', { shares: '12' }, [12, undefined]],
  ['the price', { price: '55' }, [undefined, 55]],
  ['nothing', {}, [undefined, undefined]],
])('an edit of %s leaves the rest as it is by then', (_, typed, [shares, price]) => {
  const updateHolding = vi.fn()
  const others = { refreshAccount: vi.fn(), removeHolding: vi.fn(), removeAccount: vi.fn() }
  const table = createHoldingsTable({ updateHolding, ...others }, null)
  table.startEdit(gold)
  table.typeEdit(typed)
  table.commitEdit()
  expect(updateHolding).toHaveBeenCalledExactlyOnceWith(gold.id, shares, undefined, price)
})
