import { expect, test } from 'vitest'
import * as figures from './figures'

test('a new year adds its limit to the room, a future year doesn’t', () => {
  const limits = { 2009: 5_000, 2010: 5_000, 2011: 6_000 }
  expect([figures.fullTfsaRoom(limits, 2010), figures.fullTfsaRoom(limits, 2011)]).toEqual([10_000, 16_000])
})

test('each figure has the decimals that it needs, and those of its language', () => {
  const written = [
    [figures.rrifMinimumAt71, '5.28%', '5,28_%'],
    [figures.rrifMinimumAt95, '20%', '20_%'],
    [figures.lowestPremium, '2.8%', '2,8_%'],
    [figures.minDownAtCap, '$125,000', '125_000_$'],
    [figures.quebecTopCombined, '53.3%', '53,3_%'],
    [figures.eligibleCredit, '15.0198%', '15,0198_%'],
    [figures.grossedUpHundred, '$138', '138_$'],
    [figures.qppLateIncrease, '58.8%', '58,8_%'],
    [figures.defaultCardRate, '19.99%', '19,99_%'],
  ] as const
  expect(written.map(([figure]) => [figure.en, figure.fr.replaceAll('\u00a0', '_')])).toEqual(
    written.map(([, english, french]) => [english, french]),
  )
})
