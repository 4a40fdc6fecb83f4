import { expect, test } from 'vitest'
import { cash, holding } from '../../../test/holdings'
import { compareWithHeld } from './compareWithHeld'
import { parseBrokerCsv } from './read/parseBrokerCsv'

const HELD = [
  holding('XEQT.TO', 100, { accountName: 'TFSA' }),
  holding('AAPL', 5, { accountName: 'RRSP' }),
  holding('TDB900', 40),
  cash(300, 'CAD', { accountName: 'TFSA' }),
]

test.each([
  ['the same file a month later', true, ['XEQT,120,TFSA', 'CAD,500,TFSA', 'USD,20,TFSA', 'CAD,80,RRSP']],
  ['one with more old holdings than new ones', true, ['XEQT,120,TFSA', 'AAPL,4,REER', 'VFV,9,TFSA']],
  ['one with a line for each purchase', true, ['XEQT,60,TFSA', 'XEQT,30,TFSA', 'XEQT,10,TFSA']],
  ['one with the account of what was typed without it', true, ['TDB900,40.5,RRSP']],
  ['only the cash that is held', true, ['CAD,310,TFSA']],
  ['the cash of another account', false, ['CAD,310,FHSA']],
  ['another broker’s file with a fund in common', false, ['XEQT,10,TFSA', 'VFV,9,TFSA', 'ENB,7,TFSA']],
  ['the same fund in another account', false, ['XEQT,30,RRSP']],
])('a file that repeats what is held: %s', (_file, repeatsMost, lines) => {
  const rows = lines.map((line) => {
    const [symbol, quantity, account] = line.split(',')
    return [symbol, quantity, 1, quantity, symbol === 'USD' ? 'USD' : 'CAD', account].join()
  })
  const text = ['Symbol,Quantity,Average Cost,Market Value,Currency,Account', ...rows].join('\n')
  const file = parseBrokerCsv(new TextEncoder().encode(text))
  expect(file.rows).toHaveLength(lines.length)
  expect(compareWithHeld(file.rows, HELD).repeatsMost).toBe(repeatsMost)
})
