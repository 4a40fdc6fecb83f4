// @vitest-environment jsdom
import { beforeEach, expect, test } from 'vitest'
import { holding, portfolio } from '../../../../test/holdings'
import { activePortfolio, selectPortfolio } from '../collection'
import { createPortfolioOwner } from './portfolioOwner'
import { createRemovedHoldings } from './removedHoldings'

beforeEach(() => localStorage.clear())

function open() {
  const holdings = ['A', 'B', 'C', 'D'].map((ticker) => holding(ticker, 2, { id: ticker, bookValue: 7 }))
  const portfolios = [portfolio('mine', holdings), portfolio('other')]
  localStorage.setItem('finance_portfolios_v1', JSON.stringify({ portfolios, activeId: 'mine' }))
  const owner = createPortfolioOwner()
  return { owner, holdings, ...createRemovedHoldings(owner) }
}

test.each([
  ['BC', 'BC'],
  ['BC', 'CB'],
  ['CB', 'BC'],
  ['CB', 'CB'],
  ['ADB', 'BAD'],
])('removed as %s and restored as %s, all are back in their places', (removals, returns) => {
  const { owner, holdings, removeHolding, restoreHolding } = open()
  for (const id of removals) removeHolding(id)
  for (const id of returns) restoreHolding(id)
  expect(activePortfolio(owner.collection.get()).holdings).toEqual(holdings)
})

test('a removed holding returns to its own portfolio, and only once', () => {
  const { owner, holdings, removeHolding, restoreHolding } = open()
  removeHolding('B')
  owner.change((collection) => selectPortfolio(collection, 'other'))
  restoreHolding('B')
  restoreHolding('B')
  expect(owner.collection.get().portfolios.map((each) => each.holdings)).toEqual([holdings, []])
})
