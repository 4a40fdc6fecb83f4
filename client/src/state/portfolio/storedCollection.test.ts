import { expect, test } from 'vitest'
import { cash, holding, portfolio } from '../../../test/holdings'
import { memoryStorage } from '../../../test/memoryStorage'
import { changePortfolio, isPortfolioState } from './collection'
import { reconcilePortfolios } from './merge/reconcile'
import { portfolioSignature } from './signature'
import { loadPortfolioCollection, savePortfolioCollection } from './storedCollection'
import type { Holding, PortfolioCollection } from './types'

const KEY = 'finance_portfolios_v1'
const ASIDE = 'finance_portfolios_unreadable'

const two: PortfolioCollection = {
  portfolios: [portfolio('a', [holding('XIC.TO', 10), cash(500)]), portfolio('b', [holding('VFV.TO', 3)])],
  activeId: 'a',
}

test('what was saved is read as it is', () => {
  const storage = memoryStorage()
  savePortfolioCollection(two, (key, text) => storage.setItem(key, text))
  expect(loadPortfolioCollection(storage)).toEqual(two)
  expect(storage.texts.has(ASIDE)).toBe(false)
})

/** A stored text in which one thing was damaged. */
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
  [
    'an account that is no text',
    damaged((_, rows) => Object.assign(rows[0] as object, { accountName: {}, id: 7 })),
    10,
  ],
  ['no active portfolio', damaged((collection) => Reflect.deleteProperty(collection, 'activeId')), 10],
])('%s costs at most that row', (_name, text, shares) => {
  const storage = memoryStorage({ [KEY]: text })
  const collection = loadPortfolioCollection(storage)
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
    const collection = loadPortfolioCollection(storage)
    expect(collection.portfolios).toMatchObject([
      { name: 'My Portfolio', cloudId: 'c1', holdings: [{ shares: 7 }] },
    ])
    expect(storage.texts.get(ASIDE)).toBe(text)
  },
)

test('a device without anything starts with one empty portfolio', () => {
  expect(
    loadPortfolioCollection(memoryStorage({ finance_portfolio_holdings: '{"a":1}' })).portfolios,
  ).toMatchObject([{ name: 'My Portfolio', holdings: [], deletedAt: null }])
})

const oldUsd = {
  ...cash(1_000, 'USD'),
  tickerData: { ...cash(1_000, 'USD').tickerData, ticker: 'UNLISTED-CASH' },
}
const openOne = (rows: unknown[], changes: object = {}) => {
  const stored = { ...portfolio('a', [], changes), holdings: rows }
  const text = JSON.stringify({ portfolios: [stored], activeId: 'a' })
  return loadPortfolioCollection(memoryStorage({ [KEY]: text }))
}

test('foreign cash from an older version gets the ticker of its currency', () => {
  const tickers = openOne([cash(1), oldUsd]).portfolios[0]?.holdings.map(
    ({ tickerData }) => tickerData.ticker,
  )
  expect(tickers).toEqual(['UNLISTED-CASH', 'UNLISTED-CASH-USD'])
})

const link = (...holdings: Holding[]) => ({
  cloudId: 'c1',
  lastSyncedSignature: portfolioSignature('a', holdings),
})
const cloudRow = (...holdings: Holding[]) => ({ id: 'c1', name: 'a', holdings, sync_enabled: true })

test.each([
  ['synced before', link(oldUsd)],
  ['changed since the last sync', link(holding('XIC.TO', 5), oldUsd)],
])('Canadian cash beside an older version’s foreign cash survives a sync: %s', (_name, marks) => {
  const opened = openOne([oldUsd], marks)
  const withCanadian = changePortfolio(opened, 'a', (one) => ({
    ...one,
    holdings: [...one.holdings, cash(300)],
  }))
  const merged = reconcilePortfolios(withCanadian, [cloudRow(oldUsd)]).state
  expect(merged.portfolios[0]?.holdings).toEqual([cash(1_000, 'USD'), cash(300)])
})

test.each([
  ['shares that were no number', { ...holding('XIC.TO', 10), shares: null, totalValue: null }],
  ['a row that is null', null],
])('damage on this device never reaches the account’s copy: %s', (_name, spoiled) => {
  const xic = holding('XIC.TO', 10)
  const vfv = holding('VFV.TO', 3)
  const opened = openOne([spoiled, vfv], link(xic, vfv))
  const merged = reconcilePortfolios(opened, [cloudRow(xic, vfv)]).state
  expect(merged.portfolios[0]?.holdings.map(({ shares }) => shares).sort((a, b) => a - b)).toEqual([3, 10])
})

test('every row that was read has a ticker, a price and a value, and no invented cost', () => {
  const { tickerData, ...nameless } = holding('XIC.TO', 10, { bookValue: 90 })
  const rows = openOne([
    nameless,
    { ...nameless, id: '2', tickerData: { ...tickerData, price: null }, bookValue: null },
    { ...nameless, id: '3', tickerData, totalValue: null },
    { ...nameless, id: '4', tickerData: { ...tickerData, sector: 7 } },
  ]).portfolios[0]?.holdings
  expect(rows).toMatchObject([
    { tickerData: { ticker: '', price: 10 }, totalValue: 100, bookValue: 90 },
    { tickerData: { ticker: 'XIC.TO', price: 10 }, totalValue: 100 },
    { tickerData: { ticker: 'XIC.TO' }, totalValue: 100 },
    { tickerData: { ticker: 'XIC.TO', price: 10 }, totalValue: 100 },
  ])
  expect(rows?.[1]).not.toHaveProperty('bookValue')
  expect(rows?.[3]?.tickerData).not.toHaveProperty('sector')
})

const unreadable = JSON.stringify(two).slice(0, -9)
test.each([
  [
    'a nearly empty one doesn’t take the place of a full one',
    unreadable,
    '{"portfolios":[{"id":"new"',
    unreadable,
  ],
  [
    'what was mended makes way for what is lost',
    damaged((_, rows) => rows.push(null)),
    unreadable,
    unreadable,
  ],
])('of two damaged texts, %s', (_name, first, second, kept) => {
  const storage = memoryStorage({ [KEY]: first })
  loadPortfolioCollection(storage)
  storage.setItem(KEY, second)
  loadPortfolioCollection(storage)
  expect(storage.texts.get(ASIDE)).toBe(kept)
})

test('two portfolios with the same id get different ones: otherwise, moving one would remove the other', () => {
  const twins = { portfolios: two.portfolios.map((one) => ({ ...one, id: 'a' })), activeId: 'a' }
  const { portfolios } = loadPortfolioCollection(memoryStorage({ [KEY]: JSON.stringify(twins) }))
  expect(portfolios.map(({ holdings }) => holdings)).toEqual(two.portfolios.map(({ holdings }) => holdings))
  expect(new Set(portfolios.map(({ id }) => id)).size).toBe(2)
})
