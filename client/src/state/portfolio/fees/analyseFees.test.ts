import { expect, test } from 'vitest'
import { cash, holding } from '../../../../test/holdings'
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

test('the average fee is unknown while funds without a fee make up a tenth, and shares count as free', () => {
  const index = (shares: number) => holding('XEQT.TO', shares)
  const share = holding('RY.TO', 90, {}, { instrumentType: 'stock' })
  const cases = [
    ['a bank’s fund', [index(90), holding('RBF460', 10)], null],
    ['two small ones together', [index(90), holding('RBF460', 5), holding('TDB900.TO', 5)], null],
    ['a fund by its quote', [index(90), holding('NEW.TO', 10, {}, { instrumentType: 'etf' })], null],
    ['less than a tenth', [index(91), holding('RBF460', 9)], 0.1911],
    ['its fee was typed', [index(90), holding('RBF460', 10, { merOverride: 2 })], 0.389],
    ['a share beside a fund', [index(90), share], 0.105],
    ['shares and cash alone', [share, cash(500)], 0],
    ['shares alone, and a holding that could be anything', [share, holding('UNLISTED Savings', 1)], null],
    ['nothing', [], null],
  ] as const
  const averages = cases.map(([name, holdings]) => {
    const { isAverageKnown, blendedMerPct } = analyseFees(holdings, { CAD: 1 }, new Map()).summary
    return [name, isAverageKnown ? blendedMerPct : null]
  })
  expect(averages).toEqual(cases.map(([name, , average]) => [name, average]))
})
