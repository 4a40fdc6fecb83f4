/*
 * Exercises the operations on a collection of portfolios, along with the modules that read it: the
 * overview, liabilities, edits of a holding, sync marks and the gate for pulls. The tests pass a
 * small collection through an operation and look at what comes back, where `toBe` checks that it
 * is the very same object. Several tests share `abc`, which works because the operations build new
 * objects and leave their input as it was.
 */
import { expect, test } from 'vitest'
import { cash, holding, portfolio } from '../../../test/holdings'
import { toCadOrZero } from '../exchangeRates/rates'
import * as collections from './collection'
import { applyHoldingEdit, newHoldingId } from './holdingEdit'
import { allLiabilities, filterLiabilities, liabilitiesForAccounts } from './liabilities'
import { aggregateOverviewHoldings, withCommonAccounts } from './overview'
import { sanitizePortfolioName } from './portfolioName'
import { createSyncGate, dirtyPortfolioIds, markPortfolioDirty, markPortfolioSynced } from './syncMarks'
import type { Holding, PortfolioCollection } from './types'
import { valuationOf } from './valuation/valuation'

const gone = { deletedAt: '2026-01-01T00:00:00.000Z' }
const abc: PortfolioCollection = {
  portfolios: [portfolio('a'), portfolio('b'), portfolio('c')],
  activeId: 'b',
}
const ids = ({ portfolios }: PortfolioCollection) => portfolios.map(({ id }) => id).join('')

test('ten live portfolios are the limit; removed ones count for the name only', () => {
  // p0 to p9 are live and p10 to p12 are removed, which makes exactly ten that count.
  const full = {
    portfolios: Array.from({ length: 13 }, (_, i) => portfolio(`p${i}`, [], i > 9 ? gone : {})),
    activeId: 'p0',
  }
  expect(collections.addPortfolio(full)).toEqual({ state: full, newId: null })
  expect(collections.duplicatePortfolioInState(full, 'p1').newId).toBeNull()
  // Three live ones leave room for another. The given name is empty once cleaned, so the number
  // comes from all four, the removed one included: 4 + 1 = 5.
  const four = { portfolios: [...abc.portfolios, portfolio('d', [], gone)], activeId: 'a' }
  const { state, newId } = collections.addPortfolio(four, ' \t ')
  expect(state.portfolios.at(-1)).toMatchObject({ id: newId, name: 'Portfolio 5', holdings: [] })
  expect(state.activeId).toBe(newId)
})

test('an operation that changes nothing returns the same object', () => {
  // The name in the first case is empty once cleaned, unknown ids find nothing, and moving 'a'
  // before 'b' gives the order that is already there.
  const same = [
    collections.renamePortfolio(abc, 'a', '\u0007 '),
    collections.renamePortfolio(abc, 'a', 'a'),
    collections.renamePortfolio(abc, 'x', 'New'),
    collections.restorePortfolio(abc, 'a'),
    collections.selectPortfolio(abc, 'x'),
    collections.selectPortfolio(abc, 'b'),
    collections.movePortfolio(abc, 'a', 'a'),
    collections.movePortfolio(abc, 'a', 'x'),
    collections.movePortfolio(abc, 'a', 'b'),
    collections.softDeletePortfolioInState(abc, 'x'),
    filterLiabilities(abc, 'a', () => false),
  ]
  for (const answer of same) expect(answer).toBe(abc)
})

test('the first portfolio has a French name on a French screen; the stored one stays', () => {
  const names = (collection: PortfolioCollection, language: 'en' | 'fr') =>
    collections.portfolioSummaries(collection, language).map(({ name }) => name)
  const first = { portfolios: [portfolio('a', [], { name: 'My Portfolio' }), portfolio('b')], activeId: 'a' }
  expect(names(first, 'fr')).toEqual(['Mon portefeuille', 'b'])
  expect(names(first, 'en')).toEqual(['My Portfolio', 'b'])
})

test('moving, removing and bringing back', () => {
  // With 'a' taken out, 'c' is at 1 in [b, c], so 'after' inserts at 2.
  expect(ids(collections.movePortfolio(abc, 'a', 'c', 'after'))).toBe('bca')
  expect(ids(collections.movePortfolio(abc, 'c', 'a'))).toBe('cab')
  const removed = collections.softDeletePortfolioInState(abc, 'b')
  // Removing the active one activates the last live one of the others. If the active id still
  // names a removed one, the first live one is shown instead.
  expect(removed.activeId).toBe('c')
  expect(collections.activePortfolio({ ...removed, activeId: 'b' }).id).toBe('a')
  expect(collections.restorePortfolio(removed, 'b').portfolios[1]?.deletedAt).toBeNull()
  const alone = { portfolios: [portfolio('a'), portfolio('b', [], gone)], activeId: 'a' }
  expect(collections.softDeletePortfolioInState(alone, 'a')).toBe(alone)
})

test('a copy has holdings of its own', () => {
  const rich = { portfolios: [portfolio('a', [holding('XIC.TO', 5)], { cloudId: 'c1' })], activeId: 'a' }
  const copy = collections.duplicatePortfolioInState(rich, 'a', '  Plan   B ').state.portfolios[1]
  expect(copy).toMatchObject({ name: 'Plan B', holdings: [{ shares: 5 }] })
  // Were the link copied too, two portfolios would write to one row in the cloud.
  expect(copy?.cloudId).toBeUndefined()
  expect(copy?.holdings[0]?.id).not.toBe('XIC.TO-')
})

// The rocket takes two UTF-16 units, the 40th and the 41st, so a plain cut at 40 would leave half
// of it. The last case joins a letter and its combining accent into one character.
test.each([
  ['Q1\tGrowth', 'Q1Growth'],
  ['  My \u00a0 plan ', 'My plan'],
  ['x'.repeat(45), 'x'.repeat(40)],
  [`${'x'.repeat(39)}🚀`, 'x'.repeat(39)],
  ['e\u0301', 'é'],
])('the name %j becomes %j', (typed, shown) => expect(sanitizePortfolioName(typed)).toBe(shown))

test('the overview adds up equal positions, and never two currencies', () => {
  const state = {
    portfolios: [
      portfolio('a', [holding('XIC.TO', 10, { bookValue: 1_000 }), cash(1_000)]),
      portfolio('b', [
        holding('XIC.TO', 10),
        cash(1_000, 'USD'),
        holding('BTCC.TO', 1),
        holding('BTCC.TO', 1, {}, { currency: 'USD' }),
      ]),
      portfolio('c', [holding('XIC.TO', 99)], gone),
    ],
    activeId: 'a',
  }
  const rows = aggregateOverviewHoldings(state)
  // 10 + 10 shares from 'a' and 'b'; the 99 of the removed 'c' don't count.
  expect(rows[0]).toMatchObject({ id: 'grp::XIC.TO::Standard', shares: 20 })
  expect(rows.slice(-2).map(({ id }) => id)).toEqual([
    'grp::BTCC.TO::Standard',
    'grp::BTCC.TO::Standard::USD',
  ])
  const inCash = rows.filter(({ tickerData }) => tickerData.sector === 'Cash')
  // 1,000 CAD + 1,000 USD × 1.35 = 2,350. Had the two balances been joined in one row, the sum
  // would be 2,000 or 2,700.
  const total = inCash.reduce(
    (sum, row) => sum + toCadOrZero(row.totalValue, row.tickerData.currency, { CAD: 1, USD: 1.35 }),
    0,
  )
  expect(total).toBe(2_350)
})

test('in the overview, money without a known cost is no gain', () => {
  const known = holding('XIC.TO', 100, { bookValue: 900 })
  // Puts each holding in a portfolio of its own, so that equal positions meet only in the
  // overview.
  const totalsWith = (...others: Holding[]) => {
    const portfolios = [known, ...others].map((one, i) => portfolio(`${i}`, [one]))
    const rows = aggregateOverviewHoldings({ portfolios, activeId: '0' })
    const { totalBookCad, costCoverage, gainLossCad } = valuationOf(rows, { CAD: 1 })
    const coverage = `${costCoverage.known} of ${costCoverage.all}`
    return [rows.length, rows[0]?.bookValue, totalBookCad, coverage, gainLossCad]
  }
  expect(totalsWith(known)).toEqual([1, 1_800, 1_800, '2 of 2', 200])
  // The merged row has no cost because one part lacks it, yet the total keeps the two known ones:
  // 900 + 900, with a gain of 2 × (1,000 − 900) = 200. The 5,000 without a cost add nothing to the
  // gain. In the next case, a cost of 0 counts as unknown.
  expect(totalsWith(holding('XIC.TO', 500), known)).toEqual([1, undefined, 1_800, '2 of 3', 200])
  expect(totalsWith(holding('XIC.TO', 500, { bookValue: 0 }))).toEqual([1, undefined, 900, '1 of 2', 100])
})

test('all portfolios together have one account for "TFSA" and "CELI", unless one portfolio has both', () => {
  const inAccount = (accountName: string) => holding('XIC.TO', 1, { accountName })
  const owed = { accountName: 'CELI', amount: 5, currency: 'CAD' }
  const hers = portfolio('b', [inAccount('CELI'), inAccount('REER')], { liabilities: [owed] })
  const both = portfolio('c', [inAccount('RRSP'), inAccount('REER')])
  const together = withCommonAccounts({
    portfolios: [portfolio('a', [inAccount('TFSA'), inAccount('RRSP')]), hers, both],
    activeId: 'a',
  })
  // 'CELI' joins 'TFSA', and the 'REER' of 'b' joins 'RRSP': 1 + 1 + 1 = 3. Only 'c' holds both
  // names of that account, so its 'REER' remains apart.
  const accounts = aggregateOverviewHoldings(together).map(({ accountName, shares }) => [accountName, shares])
  expect(accounts).toEqual([
    ['TFSA', 2],
    ['RRSP', 3],
    ['REER', 1],
  ])
  expect(allLiabilities(together)).toEqual([{ ...owed, accountName: 'TFSA' }])
})

test('edits: a typed price for a private holding only, and never a value that isn’t a number', () => {
  const equity = holding('PRIVATE-EQ-ACME', 100, {}, { country: undefined, sector: undefined })
  expect(applyHoldingEdit(equity, 50, undefined, 12.5)).toMatchObject({
    totalValue: 625,
    tickerData: { price: 12.5, previousClose: 12.5, openingPrice: 12.5, lastClose: 12.5 },
  })
  const fund = holding('XIC.TO', 10)
  expect(applyHoldingEdit(fund, 20, 150, 99)).toMatchObject({
    totalValue: 200,
    bookValue: 150,
    tickerData: { price: 10 },
  })
  // 1e308 is a finite number, but times the price of 10 it overflows to Infinity, so the edit is
  // refused like NaN.
  for (const shares of [Number.NaN, 1e308]) expect(applyHoldingEdit(fund, shares)).toBe(fund)
  const first = { ...fund, id: newHoldingId('XIC.TO', 5, []) }
  expect([first.id, newHoldingId('XIC.TO', 5, [first])]).toEqual(['XIC.TO-5', 'XIC.TO-6'])
})

test.each([
  [5_000, 5_000],
  [100, 100],
  [undefined, 300],
])('money paid into an account isn’t a gain: a balance of %s cost %s', (balance, bookValue) => {
  // A new balance becomes the cost too, upwards and downwards; without one, both stay at 300.
  expect(applyHoldingEdit(cash(300, 'CAD', { bookValue: 300 }), balance)).toMatchObject({
    totalValue: bookValue,
    bookValue,
  })
})

test('a debt shows beside a holding of its account only', () => {
  const margin = { accountName: 'Standard', amount: 500, currency: 'CAD' }
  const state = {
    portfolios: [portfolio('a', [], { liabilities: [margin, { ...margin, amount: -1 }] })],
    activeId: 'a',
  }
  const valid = allLiabilities(state)
  expect(valid).toEqual([margin])
  // An empty account name stands for 'Standard'.
  expect(liabilitiesForAccounts(valid, [holding('XIC.TO', 1, { accountName: '' })])).toEqual([margin])
  expect(liabilitiesForAccounts(valid, [holding('XIC.TO', 1, { accountName: 'TFSA' })])).toEqual([])
  expect(filterLiabilities(state, 'a', () => false).portfolios[0]?.liabilities).toEqual([])
})

test('what is pushed: dirty ones that are not on hold, the active one first', () => {
  let state = markPortfolioDirty(markPortfolioDirty(abc, 'a', 5), 'b', 7)
  expect(markPortfolioDirty(state, 'a', 9)).toBe(state)
  // 'b' goes first as the active one, although 'a' has been dirty for longer.
  expect(dirtyPortfolioIds(state, 10)).toEqual(['b', 'a'])
  state = collections.changePortfolio(state, 'b', (one) => ({ ...one, syncBlockedUntil: 20 }))
  // The hold ends at the stated time itself: at 19 'b' waits, at 20 it may go.
  expect([dirtyPortfolioIds(state, 19), dirtyPortfolioIds(state, 20)]).toEqual([['a'], ['b', 'a']])
  const synced = markPortfolioSynced(state, 'a', 'signature')
  expect(dirtyPortfolioIds(synced, 19)).toEqual([])
  expect(markPortfolioSynced(synced, 'a', 'signature')).toBe(synced)
})

test('pulls run one at a time, and wait after one that landed', () => {
  let now = 1_000_000
  const gate = createSyncGate(30_000, () => now)
  expect([gate.tryEnter(), gate.tryEnter()]).toEqual([true, false])
  gate.exit()
  // Leaving without `landed` starts no wait, so the next pull may run at once.
  expect(gate.tryEnter()).toBe(true)
  gate.landed()
  gate.exit()
  expect(gate.tryEnter()).toBe(false)
  // Exactly 30,000 ms after landing is enough.
  now += 30_000
  expect(gate.tryEnter()).toBe(true)
})
