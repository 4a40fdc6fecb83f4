// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { holding, portfolio } from '../../../../test/holdings'
import { tickerService } from '../../../services/market/tickerService'
import { createPortfolioOwner } from './portfolioOwner'
import { createPriceRefresh } from './priceRefresh'

test('holdings that another device has added get new prices; known holdings and statement prices stay as they are', async () => {
  const owner = createPortfolioOwner()
  const show = (...holdings: ReturnType<typeof holding>[]) =>
    owner.change(() => ({ portfolios: [portfolio('a', holdings)], activeId: 'a' }))
  const old = { cachedAt: '2026-06-03T15:00:00Z' }
  const xic = holding('XIC.TO', 1, {}, old)
  show(xic)
  const before = owner.collection.get()
  show({ ...xic, shares: 2 }, holding('VFV.TO', 3, {}, old), holding('OWN.TO', 1))
  const getQuote = vi.spyOn(tickerService, 'getQuote')
  getQuote.mockImplementation(async (ticker) => ({ ticker, price: 20 }))
  await createPriceRefresh(owner).refreshArrived(before)
  expect(getQuote.mock.calls.map(([ticker]) => ticker)).toEqual(['VFV.TO'])
  expect(owner.collection.get().portfolios[0]?.holdings[1]?.totalValue).toBe(60)
})
