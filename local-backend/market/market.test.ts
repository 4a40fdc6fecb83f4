import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'
import { historyAt } from './prices'
import { quoteAt } from './quote'
import { findSecurity, SECURITIES } from './securities'
import { LOOK_THROUGH } from './weightings'

const at = (time: string) => Date.parse(time)
const XIC = findSecurity(' xic.to ')
if (!XIC) throw new Error('XIC.TO is missing')

test('prices belong to the last session that has begun in Toronto', () => {
  const [friday, monday, open, late, over] = [
    '2026-06-05T23:00:00Z',
    '2026-06-08T13:29:00Z',
    '2026-06-08T13:30:00Z',
    '2026-06-08T20:34:00Z',
    '2026-06-08T20:35:00Z',
  ].map((time) => quoteAt(XIC, at(time)))
  expect([friday, monday, open, late, over].map((quote) => quote?.venueOpen)).toEqual([
    false,
    false,
    true,
    true,
    false,
  ])
  expect(monday?.price).toBe(friday?.price)
  expect(open).toMatchObject({ previousClose: friday?.price, lastClose: friday?.price, price: over?.price })
  expect(over).toMatchObject({ previousClose: friday?.price, lastClose: over?.price })
})

test('a price history ends with the quote, holds nothing to come, and fits its other figures', () => {
  const now = at('2026-06-08T15:10:00Z')
  const quote = quoteAt(XIC, now)
  for (const range of ['1d', '1w', '1mo', '3mo', '6mo', 'ytd', '1y', '5y', 'max'] as const) {
    const { dates, prices, previousClose } = historyAt(XIC, range, now)
    expect([prices.at(-1), previousClose, dates.length]).toEqual([
      quote.price,
      quote.previousClose,
      prices.length,
    ])
    expect(dates).toEqual([...dates].sort())
  }
  const day = historyAt(XIC, '1d', now)
  expect([day.dates[0], day.dates.at(-1)]).toEqual(['2026-06-08T09:30:00', '2026-06-08T11:10:00'])
  expect(day.prices[0]).toBe(quote.openingPrice)
  expect(historyAt(XIC, 'ytd', now).prices[0]).toBe(quote.yearOpenPrice)
  const year = historyAt(XIC, '1y', now).prices
  expect([quote.weekLow52, quote.weekHigh52]).toEqual([Math.min(...year), Math.max(...year)])
  // In the first minute of a session there is a single price.
  expect(historyAt(XIC, '1d', at('2026-06-08T13:30:00Z')).prices).toEqual([quote.price])
})

test('the year begins with its first session, and 1 January has none', () => {
  const [eve, holiday, first] = ['2026-12-31T23:00:00Z', '2027-01-01T16:00:00Z', '2027-01-04T16:00:00Z'].map(
    (time) => quoteAt(XIC, at(time)),
  )
  expect(holiday).toMatchObject({ price: eve?.price, yearOpenPrice: eve?.yearOpenPrice, venueOpen: false })
  expect(first?.yearOpenPrice).toBe(first?.price)
})

test('each security has one ticker and plausible figures', () => {
  expect(new Set(SECURITIES.map(({ ticker }) => ticker)).size).toBe(SECURITIES.length)
  for (const security of SECURITIES) {
    const { price, weekLow52 = 0, weekHigh52 = 0 } = quoteAt(security, at('2026-06-08T15:00:00Z'))
    expect(price).toBeGreaterThan(security.basePrice * 0.75)
    expect(price).toBeLessThan(security.basePrice * 1.25)
    expect(weekLow52 <= price && price <= weekHigh52).toBe(true)
  }
  for (const [ticker, weightings] of LOOK_THROUGH) {
    expect(findSecurity(ticker), ticker).toBeDefined()
    for (const parts of Object.values(weightings)) {
      const sum = Object.values(parts as Record<string, number>).reduce((total, part) => total + part, 0)
      expect(sum, ticker).toBeCloseTo(1, 6)
    }
  }
})

test('a company is found by some words of its name, in any order', async () => {
  const { call } = testBackend()
  for (const query of ['royal bank', 'canada  royal', 'ry.to']) {
    const { body } = await call('GET', `/api/search/${encodeURIComponent(query)}`)
    expect(body).toMatchObject([{ symbol: 'RY.TO' }])
  }
})

test('a batch says which tickers it cannot price', async () => {
  const ann = await testBackend().as('ann')
  const { body } = await ann('POST', '/api/quotes', { tickers: ['AAPL', 'BRK-B', 'NOPE'] })
  expect(body).toMatchObject({
    quotes: { AAPL: { currency: 'USD' }, 'BRK-B': { currency: 'USD' }, NOPE: { code: 'NO_QUOTE' } },
    pending: [],
  })
  const tooMany = Array.from({ length: 201 }, () => 'AAPL')
  expect((await ann('POST', '/api/quotes', { tickers: tooMany })).status).toBe(400)
})
