import { describe, expect, it } from 'vitest'
import {
  changeDirection,
  formatCurrency,
  formatCurrencyCode,
  formatDate,
  formatLongDate,
  formatInCurrency,
  formatNumber,
  formatPercent,
  formatPercentText,
  formatSignedPercent,
  formatTime,
  formatTimestamp,
} from './format'
import type { Language } from './language'

type Case = [situation: string, write: (language: Language) => string, english: string, french: string]

// French spaces are no-break ones. The table writes them as "_", so that they can be seen.
const NO_BREAK = /\u00a0/g

const toronto = { timeZone: 'America/Toronto' }
const AFTERNOON = Date.UTC(2024, 2, 5, 19, 5, 9)
/** At noon in London it is the same day nearly everywhere. */
const NOON = Date.UTC(2024, 2, 5, 12)

describe('amounts, percentages and dates in both languages', () => {
  it.each<Case>([
    ['whole dollars, half away from zero', (l) => formatCurrency(234.5, l), '$235', '235_$'],
    ['a debt', (l) => formatCurrency(-234.5, l), '-$235', '-235_$'],
    ['a debt without its sign', (l) => formatCurrency(-234.5, l, { abs: true }), '$235', '235_$'],
    ['cents', (l) => formatCurrency(2.5, l, { decimals: 2 }), '$2.50', '2,50_$'],
    ['just under half a cent', (l) => formatCurrency(1.005, l, { decimals: 2 }), '$1.00', '1,00_$'],
    ['thousands', (l) => formatCurrency(1500, l), '$1,500', '1_500_$'],
    ['an amount that is none', (l) => formatCurrency(Number.NaN, l), '$0', '0_$'],
    ['a plain number', (l) => formatNumber(1512.5, l, 2), '1,512.50', '1_512,50'],
    ['US dollars', (l) => formatCurrencyCode(2.5, 'USD', l), 'USD $2.50', 'USD 2,50_$'],
    ['a symbol made of letters', (l) => formatCurrencyCode(1, 'CHF', l), 'CHF 1.00', 'CHF 1,00'],
    ['a symbol with an accent', (l) => formatCurrencyCode(1, 'CZK', l), 'CZK 1.00', 'CZK 1,00'],
    ['a code nobody knows', (l) => formatInCurrency(2.5, 'UNKNOWN', l), '2.50 UNKNOWN', '2,50 UNKNOWN'],
    ['a code that is none, in front', (l) => formatCurrencyCode(2.5, 'C$1', l), 'C$1 2.50', 'C$1 2,50'],
    ['pence', (l) => formatInCurrency(90, 'GBp', l), '90.00 GBp', '90,00 GBp'],
    ['pence, in front', (l) => formatCurrencyCode(90, 'GBp', l), 'GBp 90.00', 'GBp 90,00'],
    ['a code that is missing', (l) => formatInCurrency(2.5, '', l), '2.50', '2,50'],

    ['a percentage', (l) => formatPercent(12.3456, l), '12.35%', '12,35_%'],
    ['half away from zero below it', (l) => formatPercent(-3.25, l, 1), '-3.3%', '-3,3_%'],
    ['percentages are not grouped', (l) => formatPercent(1500, l, 0), '1500%', '1500_%'],
    [
      'a huge percentage',
      (l) => formatPercent(-1e21, l, 1),
      `-1${'0'.repeat(21)}.0%`,
      `-1${'0'.repeat(21)},0_%`,
    ],
    ['a percentage of nothing', (l) => formatPercent(Infinity, l), '0%', '0_%'],
    ['no change', (l) => formatSignedPercent(0, l), '+0.00%', '+0,00_%'],
    ['a loss too small to show', (l) => formatSignedPercent(-0.001, l), '+0.00%', '+0,00_%'],
    ['a percentage that rounds to nothing', (l) => formatPercent(-0.04, l, 1), '0.0%', '0,0_%'],
    ['a debt that rounds to nothing', (l) => formatCurrency(-0.004, l, { decimals: 2 }), '$0.00', '0,00_$'],
    ['so in another currency', (l) => formatInCurrency(-0.004, 'USD', l), 'US$0.00', '0,00_$_US'],
    ['a change that is none', (l) => formatSignedPercent(Infinity, l), '0%', '0_%'],
    ['a typed percentage keeps its decimals', (l) => formatPercentText(' 3,50 ', l), '3.50%', '3,50_%'],
    ['a typed text', (l) => formatPercentText('12abc', l), '0%', '0_%'],
    ['two separators', (l) => formatPercentText('1,2.5', l), '0%', '0_%'],
    ['nothing typed', (l) => formatPercentText(undefined, l), '0%', '0_%'],

    // Read as a moment, it would be midnight in London, and still the evening before in all of Canada.
    ['a calendar day', (l) => formatDate('2026-07-05', l, toronto), '2026-07-05', '2026-07-05'],
    ['a calendar month', (l) => formatDate('2026-07', l, toronto), '2026-07-01', '2026-07-01'],
    ['the start of a day', (l) => formatTime('2026-07-05', l, toronto), '00:00', '00 h 00'],
    ['a day in words', (l) => formatLongDate('2026-01-01', l), 'January 1, 2026', '1er janvier 2026'],
    ['a moment in a zone', (l) => formatDate('2026-07-05T02:00:00Z', l, toronto), '2026-07-04', '2026-07-04'],
    ['an afternoon', (l) => formatTime(AFTERNOON, l, toronto), '14:05', '14 h 05'],
    [
      'to the second',
      (l) => formatTime(AFTERNOON, l, { ...toronto, seconds: true }),
      '14:05:09',
      '14 h 05 min 09 s',
    ],
    ['midnight', (l) => formatTime('2026-07-05T04:00:00Z', l, toronto), '00:00', '00 h 00'],
    [
      'date and time',
      (l) => formatTimestamp(new Date(AFTERNOON), l, toronto),
      '2024-03-05, 14:05',
      '2024-03-05 14 h 05',
    ],
    [
      'a zone nobody knows',
      (l) => formatDate(NOON, l, { timeZone: 'Etc/Unknown' }),
      '2024-03-05',
      '2024-03-05',
    ],
    ['no date', (l) => formatDate(null, l), '—', '—'],
    ['a date that is none', (l) => formatTimestamp('soon', l), '—', '—'],
  ])('%s', (_situation, write, english, french) => {
    expect(write('en')).toBe(english)
    expect(write('fr').replace(NO_BREAK, '_')).toBe(french)
  })

  it('tells gains from losses', () => {
    expect([2, -0.1, -0.004, null, Number.NaN].map((value) => changeDirection(value))).toEqual([
      'up',
      'down',
      'flat',
      '',
      '',
    ])
  })
})
