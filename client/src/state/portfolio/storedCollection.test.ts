import { expect, test } from 'vitest'
import { cash, holding, portfolio } from '../../../test/holdings'
import { memoryStorage } from '../../../test/memoryStorage'
import { isPortfolioState } from './collection'
import { openPortfolioCollection, savePortfolioCollection } from './storedCollection'
import type { PortfolioCollection } from './types'

const KEY = 'finance_portfolios_v1'
const ASIDE = 'finance_portfolios_unreadable'

const two: PortfolioCollection = {
  portfolios: [portfolio('a', [holding('XIC.TO', 10), cash(500)]), portfolio('b', [holding('VFV.TO', 3)])],
  activeId: 'a',
}

test('what was saved is read as it is', () => {
  const storage = memoryStorage()
  savePortfolioCollection(two, (key, text) => storage.setItem(key, text))
  expect(openPortfolioCollection(storage)).toEqual(two)
  expect(storage.texts.has(ASIDE)).toBe(false)
})

/** A stored text with one thing in it spoiled. */
const damaged = (spoil: (collection: PortfolioCollection, rows: unknown[]) => void) => {
  const copy = structuredClone(two)
  spoil(copy, copy.portfolios[0]?.holdings ?? [])
  return JSON.stringify(copy)
}

test.each([
  [
    'shares that were not a number',
    damaged((_, rows) => Object.assign(rows[0] as object, { shares: Number.NaN })),
    10,
  ],
  ['a row that is null', damaged((_, rows) => rows.splice(0, 1, null)), undefined],
  ['a row without an id', damaged((_, rows) => Reflect.deleteProperty(rows[0] as object, 'id')), 10],
  [
    'a date of removal that is a number',
    damaged(({ portfolios }) => Object.assign(portfolios[0] as object, { deletedAt: 5 })),
    10,
  ],
  ['no active portfolio', damaged((collection) => Reflect.deleteProperty(collection, 'activeId')), 10],
])('%s costs at most that row', (_name, text, shares) => {
  const storage = memoryStorage({ [KEY]: text })
  const collection = openPortfolioCollection(storage)
  expect(isPortfolioState(collection)).toBe(true)
  expect(collection.portfolios).toHaveLength(2)
  expect(collection.portfolios[1]).toEqual(two.portfolios[1])
  const row = collection.portfolios[0]?.holdings.find(({ tickerData }) => tickerData.ticker === 'XIC.TO')
  expect(row?.shares).toBe(shares)
  expect(collection.portfolios[0]?.holdings).toContainEqual(cash(500))
  expect(storage.texts.get(ASIDE)).toBe(text)
})

test.each(['{"portfolios":[{"id":"a"', '{"portfolios":[]}', '[]'])(
  'the text %j can not be read: it is kept aside, also in a full storage, and the older list is used',
  (text) => {
    const storage = memoryStorage({
      [KEY]: text,
      finance_portfolio_holdings: JSON.stringify([holding('XIC.TO', 7)]),
      talvo_cloud_portfolio_id: 'c1',
    })
    storage.limit = [...storage.texts].reduce((sum, [key, value]) => sum + key.length + value.length, 0) + 10
    const collection = openPortfolioCollection(storage)
    expect(collection.portfolios).toMatchObject([
      { name: 'My Portfolio', cloudId: 'c1', holdings: [{ shares: 7 }] },
    ])
    expect(storage.texts.get(ASIDE)).toBe(text)
  },
)

test('a device without anything starts with one empty portfolio', () => {
  expect(
    openPortfolioCollection(memoryStorage({ finance_portfolio_holdings: '{"a":1}' })).portfolios,
  ).toMatchObject([{ name: 'My Portfolio', holdings: [], deletedAt: null }])
})

test('foreign cash from before gets the ticker of its currency', () => {
  const old = {
    ...cash(1_000, 'USD'),
    tickerData: { ...cash(1_000, 'USD').tickerData, ticker: 'UNLISTED-CASH' },
  }
  const storage = memoryStorage({
    [KEY]: JSON.stringify({ portfolios: [portfolio('a', [cash(1), old])], activeId: 'a' }),
  })
  const tickers = openPortfolioCollection(storage).portfolios[0]?.holdings.map(
    ({ tickerData }) => tickerData.ticker,
  )
  expect(tickers).toEqual(['UNLISTED-CASH', 'UNLISTED-CASH-USD'])
})
