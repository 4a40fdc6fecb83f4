// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { cash, portfolio } from '../../../test/holdings'
import { defaultPortfolioState } from './collection'
import { portfoliosWithoutCloudCopy } from './withoutCloudCopy'

test('a portfolio is safe when the account has its current content, and the sync is on', () => {
  const portfolios = [
    ...defaultPortfolioState().portfolios,
    portfolio('in the cloud', [cash(1)], { cloudId: '1' }),
    portfolio('changed since', [cash(1)], { cloudId: '2', dirtySince: 5 }),
    portfolio('brought back', [cash(1)], { cloudId: '3', isRemovedInCloud: true }),
    portfolio('never sent', [cash(1)]),
    portfolio('with a margin debt', [cash(1)], {
      cloudId: '4',
      liabilities: [{ accountName: 'Standard', amount: 500, currency: 'CAD' }],
    }),
    portfolio('removed', [cash(1)], { deletedAt: '2026-01-01' }),
  ]
  localStorage.setItem('finance_portfolios_v1', JSON.stringify({ portfolios, activeId: 'in the cloud' }))
  const onlyHere = (name: string) => ({ name, isInCloud: false })
  expect(portfoliosWithoutCloudCopy()).toEqual(
    ['in the cloud', 'changed since', 'brought back', 'never sent', 'with a margin debt'].map(onlyHere),
  )
  localStorage.setItem('talvo_sync_enabled', 'true')
  expect(portfoliosWithoutCloudCopy()).toEqual([
    { name: 'changed since', isInCloud: true },
    ...['brought back', 'never sent'].map(onlyHere),
    { name: 'with a margin debt', isInCloud: true, isDebt: true },
  ])
})
