import { expect, test } from 'vitest'
import { holding } from '../../../test/holdings'
import { dividendPayers } from './payers'

const RATES = { CAD: 1, USD: 1.4 }

test('the holdings that pay dividends, each ticker once and in Canadian dollars', () => {
  const xic = { dividendYield: 4, dividendMonths: [11, 2, 5, 8] }
  const payers = dividendPayers(
    [
      holding('XIC.TO', 900, { accountName: 'TFSA' }, xic),
      holding('SHOP.TO', 10, {}, { dividendYield: 0 }),
      holding('NEW.TO', 10),
      holding('AAPL', 100, {}, { dividendYield: 50, dividendMonths: [12, -1, 2.5, 1], currency: 'USD' }),
      holding('SAP.DE', 10, {}, { dividendYield: 1, currency: 'EUR' }),
      holding('XIC.TO', 300, { accountName: 'RRSP' }, xic),
      holding('NOPRICE.TO', 10, {}, { dividendYield: 3, price: 0 }),
    ],
    RATES,
  )
  expect(payers.map(({ ticker, annualCad, months }) => [ticker, annualCad, months])).toEqual([
    ['AAPL', 700, [1]],
    ['XIC.TO', 480, [2, 5, 8, 11]],
    ['SAP.DE', 0, []],
    ['NOPRICE.TO', 0, []],
  ])
})
