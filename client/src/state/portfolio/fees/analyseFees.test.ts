import { expect, test } from 'vitest'
import { holding } from '../../../../test/holdings'
import { analyseFees } from './analyseFees'

test('one fund in two accounts is one row, with the fee that the person typed', () => {
  const { fundRows, topHoldingWeightPct, unpricedCodes } = analyseFees(
    [
      holding('VEQT.TO', 100, { accountName: 'TFSA', merOverride: 0.3 }, { name: 'All equity' }),
      holding('VOO', 100, {}, { currency: 'USD' }),
      holding('VEQT.TO', 60, { accountName: 'RRSP' }),
      holding('NEW.TO', 0),
      holding('SAP.DE', 10, {}, { currency: 'EUR' }),
    ],
    { CAD: 1, USD: 1.4 },
    new Map([['NEW', 0.5]]),
  )
  expect(fundRows.map(({ ticker, name, value, merPct }) => [ticker, name, value, merPct])).toEqual([
    ['VEQT.TO', 'All equity', 1600, 0.3],
    ['VOO', 'VOO', 1400, 0.03],
    ['NEW.TO', 'NEW.TO', 0, 0.5],
    ['SAP.DE', 'SAP.DE', 0, null],
  ])
  expect(topHoldingWeightPct).toBeCloseTo(53.33, 2)
  expect(unpricedCodes).toEqual(['EUR'])
  expect(analyseFees([], { CAD: 1 }, new Map()).topHoldingWeightPct).toBeNull()
})
