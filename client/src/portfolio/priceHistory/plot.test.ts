import { expect, test } from 'vitest'
import { besidePointer, plotScale, roundPrices, spacedLabels } from './plot'

test.each([
  ['a usual day', [38.4, 42.3], 1, ['39.0', '40.0', '41.0', '42.0']],
  ['hardly a move', [1.0001, 1.0026], 4, ['1.0005', '1.0010', '1.0015', '1.0020', '1.0025']],
  ['no move at all', [4.95, 5.05], 2, ['4.96', '4.98', '5.00', '5.02', '5.04']],
  ['less than the labels can say', [0.04, 0.06], 2, ['0.04', '0.05', '0.06']],
  ['years of growth', [80, 520], 0, ['100', '200', '300', '400', '500']],
] as const)('the price axis after %s', (_, domain, decimals, prices) => {
  expect(roundPrices(domain, decimals).map((price) => price.toFixed(decimals))).toEqual(prices)
})

test('labels along the axis leave each other room', () => {
  const area = { left: 72, right: 288, top: 10, bottom: 150 }
  const { xOf, yOf, indexAt } = plotScale(area, 250, [0, 100])
  expect([xOf(249), yOf(0), yOf(100), indexAt(0), indexAt(180), indexAt(999)]).toEqual([
    288, 150, 10, 0, 125, 249,
  ])
  const count = (text: string) => spacedLabels(250, () => text, xOf).length
  expect([count('2025'), count('2025/03')]).toEqual([5, 3])
})

test('the card stands beside the pointer, inside the drawing', () => {
  expect([20, 178, 100].map((x) => besidePointer(x, 142, x === 100 ? 200 : 298))).toEqual([32, 24, 58])
})
