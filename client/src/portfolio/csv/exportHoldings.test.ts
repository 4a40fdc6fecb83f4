import { expect, test } from 'vitest'
import { cash, holding } from '../../../test/holdings'
import { withPurchase } from '../../state/portfolio/owner/addHolding'
import { typedSharesOf } from '../../state/portfolio/typedShares'
import type { Holding } from '../../state/portfolio/types'
import { settingsOfPreset } from '../columns/columnSettings'
import { type ExportMode, exportFileName, holdingsCsv } from './exportHoldings'
import { collectRows } from './importRows'
import { parseBrokerCsv } from './read/parseBrokerCsv'
import { redactSensitiveTokens } from './redactSensitiveTokens'

const write = (holdings: Holding[], mode: ExportMode = 'all') =>
  holdingsCsv({
    mode,
    holdings,
    columns: settingsOfPreset('standard'),
    totalValueCad: 1000,
    rates: { CAD: 1, USD: 1.25 },
  })

test('what is exported comes back the same, and a spreadsheet runs none of it', () => {
  const holdings = [
    holding('XEQ.TO', 1e-7, { accountName: '=TFSA, "mine"', bookValue: 250 }, { dividendYield: 3.5 }),
    holding('XEQ.TO', 10, { accountName: "'-old" }, { name: '+Fund\nof funds', price: 1234.5678 }),
    cash(500, 'USD'),
  ]
  const text = write(holdings)
  expect(text).toMatch(/^\ufeff# talvo_export v1\nPortfolio,Ticker,Name,Sector,price,shares,/)
  expect(text).not.toMatch(/(^|,|\n)"?[=+@-]/)
  expect(text).toContain(',0.0350,')
  const { rows } = parseBrokerCsv(new TextEncoder().encode(text))
  expect(rows).toMatchObject([
    {
      accountName: '=TFSA, "mine"',
      ticker: 'XEQ.TO',
      quantity: 1e-7,
      bookValue: 250,
      talvo: { dividendYield: 3.5 },
    },
    { accountName: "'-old", quantity: 10, talvo: { name: '+Fund of funds', price: 1234.5678 } },
    {
      accountName: 'Standard',
      ticker: 'UNLISTED-CASH-USD',
      quantity: 500,
      talvo: { currency: 'USD', price: 1 },
    },
  ])
  expect(rows[1]).not.toHaveProperty('bookValue')
})

test('"visible" writes the columns of the table in their order, weights and losses as on the screen', () => {
  const [, header, row] = write([holding('A', 10, { bookValue: 150 }, { currency: 'USD' })], 'visible').split(
    '\n',
  )
  expect(header).toBe(
    'Portfolio,Ticker,Name,Sector,price,weekRange52,shares,value,weight,pnl,yield,annualDiv,divFrequency,currency',
  )
  expect(row).toBe("Standard,A,,ETF,10,,10,100.00,12.50,'-50.00,0.0000,0.00,,USD")
  expect(exportFileName(new Date('2026-12-23T23:30:00-05:00'))).toBe('talvo-portfolio-2026-12-24.csv')
})

test('what was paid, and in which currency, comes back without columns of its own', () => {
  const holdings = [
    holding('A', 10, { bookValue: 150 }, { currency: 'USD' }),
    holding('PRIVATE-EQ-ACME', 4, {}, { price: 12.5 }),
    cash(500, 'USD'),
  ]
  const backAgain = (text: string) =>
    parseBrokerCsv(new TextEncoder().encode(text)).rows.map(({ bookValue, talvo }) => [
      bookValue,
      talvo?.price,
      talvo?.currency,
    ])
  const text = write(holdings, 'visible')
  expect(backAgain(text)).toEqual([
    [150, 10, 'USD'],
    [undefined, 12.5, 'CAD'],
    [undefined, 1, 'USD'],
  ])
  // The same file without its column of prices, and one from before each amount had its currency.
  expect(backAgain(text.replace('price', 'hidden').replace('currency', 'hidden'))).toEqual([
    [150, 10, 'CAD'],
    [undefined, 12.5, 'CAD'],
    [undefined, 1, 'USD'],
  ])
})

async function purchasesIn(text: string) {
  const { rows } = parseBrokerCsv(new TextEncoder().encode(text))
  const sources = {
    getQuote: () => Promise.reject(new Error()),
    getRates: async () => ({ CAD: 1 }),
    viewer: { signedIn: true },
  }
  return (await collectRows(rows, sources, new AbortController().signal, () => {})).purchases
}

test('what was paid in Canadian dollars for US shares comes back as that amount', async () => {
  const us = { currency: 'USD', price: 100 }
  const convertedCost = { amount: 1200, currency: 'CAD', result: 960 }
  const holdings = [holding('AAPL', 10, { bookValue: 960, convertedCost }, us), holding('XIC.TO', 10)]
  for (const mode of ['all', 'visible'] as const) {
    const purchases = await purchasesIn(write(holdings, mode))
    expect(purchases[0]).toMatchObject({ bookValue: 960, convertedCost })
    expect(purchases[1]).not.toHaveProperty('bookValue')
  }
  expect(write([holding('AAPL', 10, { bookValue: 960 }, us)])).not.toContain('costBasisCad')
})

test('shares that somebody typed beside those of a file come back as typed', async () => {
  const ofFile = holding('T.TO', 5, { bookValue: 90 })
  const holdings = [holding('XEQT.TO', 510, { bookValue: 5360, typedShares: 500 }), ofFile, holding('VOO', 7)]
  for (const mode of ['all', 'visible'] as const) {
    const purchases = await purchasesIn(write(holdings, mode))
    const returned = purchases.flatMap((purchase) => withPurchase([], purchase, 0) ?? [])
    expect(returned.map(typedSharesOf)).toEqual([500, 0, 7])
  }
  expect(write([ofFile, holding('VOO', 7)])).not.toContain('typedShares')
})

test('a row with the price of its statement comes back as one', () => {
  const statementPrice = { price: 10, currency: 'CAD' }
  const holdings = [holding('ODD', 10, { statementPrice }), holding('XIC.TO', 10)]
  for (const mode of ['all', 'visible'] as const) {
    const { rows } = parseBrokerCsv(new TextEncoder().encode(write(holdings, mode)))
    expect(rows.map(({ isPriceOfStatement }) => isPriceOfStatement)).toEqual([true, false])
  }
  expect(write([holding('XIC.TO', 10)])).not.toContain('statementPrice')
})

test('cash of a broker’s file comes back as such, and typed cash as typed', () => {
  const typed = cash(700)
  const ofFile = { ...typed, tickerData: { ...typed.tickerData, country: 'Canada' } }
  for (const mode of ['all', 'visible'] as const) {
    const { rows } = parseBrokerCsv(new TextEncoder().encode(write([typed, ofFile], mode)))
    expect(rows.map(({ talvo }) => talvo?.country)).toEqual(['Cash', 'Canada'])
  }
})

test('account numbers are left out of a shared file, amounts and dates aren’t', () => {
  expect(redactSensitiveTokens('ACCT,XK4729301,25.00,2024-01-15,123456')).toBe(
    'ACCT,[REDACTED-1],25.00,2024-01-15,[REDACTED-2]',
  )
})
