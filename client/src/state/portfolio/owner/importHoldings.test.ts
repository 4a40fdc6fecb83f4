import { expect, test } from 'vitest'
import { holding, portfolio } from '../../../../test/holdings'
import { defaultPortfolioState } from '../collection'
import { reconcilePortfolios } from '../merge/reconcile'
import type { CloudPortfolioRow, Holding } from '../types'
import { withImport } from './importHoldings'

const fund = (ticker: string, shares: number, bookValue?: number, id = ticker): Holding =>
  holding(ticker, shares, { id, accountName: 'TFSA', ...(bookValue && { bookValue }) })
const debt = (accountName: string) => ({ accountName, amount: 50, currency: 'CAD' })

test('a file replaces what was there when its import began: what was added during the import stays', () => {
  const collection = (holdings: Holding[], ...debtors: string[]) => ({
    portfolios: [portfolio('mine', holdings, { liabilities: debtors.map(debt) })],
    activeId: 'mine',
  })
  const before = [fund('OLD', 5), fund('RENAMED', 5), fund('BOTH', 5, 50), fund('MORE', 0.1, 1)]
  const now = [
    fund('OLD', 4),
    // A sync has given the row the id from another device.
    fund('RENAMED', 5, undefined, 'elsewhere'),
    fund('BOTH', 7, 80),
    fund('MORE', 0.1 + 0.2, 3),
    fund('NEW', 1),
  ]
  const purchases = ['BOTH', 'FILE'].map((ticker) => {
    const { tickerData: quote, accountName, bookValue } = fund(ticker, 7, 70)
    return { quote, amount: 7, inShares: true, accountName, bookValue }
  })
  const { portfolios } = withImport(
    collection(now, 'TFSA', 'Margin'),
    'mine',
    { purchases, liabilities: [], replace: true },
    collection(before, 'TFSA'),
    0,
  )
  const rows = portfolios[0]?.holdings.map(({ tickerData, shares, totalValue, bookValue }) =>
    [tickerData.ticker, shares, totalValue, bookValue].join(' '),
  )
  expect(rows).toEqual(['BOTH 9 90 100', 'MORE 0.2 2 2', 'NEW 1 10 ', 'FILE 7 70 70'])
  expect(portfolios[0]?.liabilities).toEqual([debt('Margin')])
})

test('of the shares that were typed, only those that stay after a replacement count', () => {
  const collection = (held: Holding) => ({ portfolios: [portfolio('mine', [held])], activeId: 'mine' })
  const before = { ...fund('BOTH', 510, 5100), typedShares: 500 }
  const now = { ...fund('BOTH', 530, 5300), typedShares: 520 }
  const purchase = { quote: now.tickerData, amount: 10, inShares: true, accountName: 'TFSA', bookValue: 100 }
  const imported = { purchases: [purchase], liabilities: [], replace: true }
  const { portfolios } = withImport(collection(now), 'mine', imported, collection(before), 0)
  expect(portfolios[0]?.holdings).toMatchObject([{ shares: 30, typedShares: 20 }])
})

test('a replacement leaves what stays as it is, also what was changed during the import', () => {
  const [kept, other] = [fund('KEPT', 5, 50), fund('OTHER', 5)]
  const collection = (...holdings: Holding[]) => ({
    portfolios: [portfolio('mine', holdings)],
    activeId: 'mine',
  })
  const now = { ...kept, shares: 6 }
  const { portfolios } = withImport(
    collection(now, other),
    'mine',
    {
      purchases: [],
      liabilities: [],
      replace: true,
      stays: ({ tickerData }) => tickerData.ticker === 'KEPT',
    },
    collection(kept, other),
    0,
  )
  expect(portfolios[0]?.holdings).toEqual([now])
})

test.each([
  ['stays with a fund whose file was read without its exchange until now', 'XEQT', 'XEQT.TO', 0.2],
  ['stays with a fund that was found as the search writes it', 'TDB909.TO', 'TDB909', 0.2],
  ['isn’t that of another fund in New York', 'JEPI.TO', 'JEPI', undefined],
  ['stays where the fund’s other row has another', 'TDB900', 'TDB900', 0.2],
  ['isn’t that of the fund’s other row', 'TDB900', 'TDB900.TO', 0.9],
])('a typed fee %s', (_, held, ofFile, merOverride) => {
  const other = { ...fund('TDB900.TO', 5), merOverride: 0.9 }
  const before = {
    portfolios: [portfolio('mine', [{ ...fund(held, 5), merOverride: 0.2 }, other])],
    activeId: 'mine',
  }
  const { tickerData: quote, accountName } = fund(ofFile, 7)
  const purchases = [{ quote, amount: 7, inShares: true, accountName }]
  const { portfolios } = withImport(before, 'mine', { purchases, liabilities: [], replace: true }, before, 0)
  expect(portfolios[0]?.holdings.map((one) => [one.shares, one.merOverride])).toEqual([[7, merOverride]])
})

test('an import into a new device’s first portfolio works even if the account’s portfolios have replaced that one meanwhile', () => {
  const before = defaultPortfolioState()
  const theirs: CloudPortfolioRow = {
    id: 'r',
    name: 'Theirs',
    holdings: [fund('XIC', 1)],
    sync_enabled: true,
  }
  const { state } = reconcilePortfolios(before, [theirs])
  const { tickerData: quote, accountName } = fund('FILE', 7)
  const purchases = [{ quote, amount: 7, inShares: true, accountName }]
  for (const replace of [true, false]) {
    const imported = withImport(state, before.activeId, { purchases, liabilities: [], replace }, before, 0)
    expect(imported).toMatchObject({
      activeId: before.activeId,
      portfolios: [
        { name: 'Theirs', holdings: [{ shares: 1 }] },
        { id: before.activeId, holdings: [{ shares: 7 }] },
      ],
    })
  }
})
