import { expect, test } from 'vitest'
import { cash, holding } from '../../../test/holdings'
import * as rates from '../exchangeRates/rates'
import * as rules from './holdingRules'
import { isMarketOpen } from './marketHours'
import { tickerDataForViewer } from './priceForViewer'
import { refreshAllDeferred, refreshFailed, refreshSucceeded } from './refreshOutcome'

test('which holdings get their price from a market', () => {
  const failed = holding('XIC.TO', 1, {}, { _quoteFailCount: 7, _quoteFailed: true })
  const equity = holding('PRIVATE-EQ-ACME', 1)
  const unknown = holding('ABC', 1, {}, { country: 'Unknown', sector: undefined })
  expect(
    [cash(1, 'USD'), equity, unknown, failed, holding('ABC', 1, {}, { sector: undefined })].map(
      rules.isNonTradable,
    ),
  ).toEqual([true, true, true, false, false])
  expect([cash(1), equity, failed].map(rules.isManuallyPriced)).toEqual([false, true, false])
  expect([
    rules.shouldSkipQuoteRefresh(failed),
    rules.shouldSkipQuoteRefresh(failed, { force: true }),
  ]).toEqual([true, false])
  expect(rules.shouldSkipQuoteRefresh(equity, { force: true })).toBe(true)
  expect(rules.holdingsMergeMatch(holding('A', 1), holding('A', 2, { accountName: 'Standard' }))).toBe(false)
})

test.each([
  ['2026-06-03T13:29:00Z', false],
  ['2026-06-03T13:30:00Z', true],
  ['2026-06-03T20:34:00Z', true],
  ['2026-06-03T20:35:00Z', false],
  ['2026-12-02T14:30:00Z', true],
  ['2026-06-06T16:00:00Z', false],
  ['2026-06-04T04:00:00Z', false],
])('at %s the market is open: %s', (time, open) => expect(isMarketOpen(Date.parse(time))).toBe(open))

test('a guest sees the last close, or the price closest to it', () => {
  const guest = { signedIn: false }
  const quote = { ticker: 'A', price: 11, previousClose: 9.5 }
  expect(tickerDataForViewer({ ...quote, lastClose: 10 }, guest, true).price).toBe(10)
  expect([true, false].map((open) => tickerDataForViewer(quote, guest, open).price)).toEqual([9.5, 11])
  expect(tickerDataForViewer(quote, { signedIn: true }, true)).toBe(quote)
})

test('a missing rate never counts as 1', () => {
  const known = { CAD: 1, USD: 1.4 }
  expect([
    rates.fxFactor('USD', { CAD: 1 }),
    rates.fxFactor('', known),
    rates.fxFactor('constructor', known),
  ]).toEqual([null, 1, null])
  expect([
    rates.toCad(10, 'USD', known),
    rates.toCad(Number.NaN, 'CAD', known),
    rates.toCadOrZero(5, 'EUR', known),
  ]).toEqual([14, null, 0])
  const holdings = ['USD', 'EUR', 'CAD', 'EUR'].map((currency) => cash(1, currency))
  expect(rates.portfolioCurrencies(holdings)).toEqual(['CAD', 'EUR', 'USD'])
  expect(rates.currenciesMissingRate(holdings, known)).toEqual(['EUR'])
  const invalid = [{}, { USD: 1.35 }, { CAD: 1.0001 }, { CAD: 1, usd: 1.35 }, { CAD: 1, USD: 0 }, null, [1]]
  expect(invalid.some(rates.isValidRatesMap)).toBe(false)
  expect(rates.isValidRatesMap(known)).toBe(true)
})

test.each([
  [{ attempted: 0, succeeded: 0, deferred: 0 }, [true, false, false]],
  [{ attempted: 3, succeeded: 0, deferred: 3 }, [false, false, true]],
  [{ attempted: 3, succeeded: 0, deferred: 1 }, [false, true, false]],
  [{ attempted: 3, succeeded: 1, deferred: 1 }, [true, false, false]],
])('a refresh of %o succeeded, failed, was deferred: %o', (outcome, answers) => {
  expect([refreshSucceeded(outcome), refreshFailed(outcome), refreshAllDeferred(outcome)]).toEqual(answers)
})
