import { expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { fetchPriceHistory } from './history'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

test('a moment without a price is no price of 0, and no price at all is no history', async () => {
  const dates = ['2026-09-14', '2026-09-15', '2026-09-16']
  const ask = (prices: unknown[]) => {
    plannedApi.reset()
    plannedApi.answers['GET /history/XIC?range=1w'] = { dates, prices, pctChange: 1 }
    return fetchPriceHistory('XIC', '1w')
  }
  expect(await ask([10, null, 11])).toMatchObject({
    data: { points: [{ price: 10 }, { date: '2026-09-16', price: 11 }], currency: 'CAD' },
  })
  expect(await ask([null])).toEqual({ ok: true, data: null })
})
