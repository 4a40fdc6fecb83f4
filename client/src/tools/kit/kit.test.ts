import { expect, test } from 'vitest'
import { plainTextOf } from '../../ui/plainText'
import { payrollCalculatorLink } from './footer/payrollCalculatorLink'
import { formatLongDate } from '../../lib/format'
import { judgePlan } from './notices/planStatus'
import { largestRemainderPercents, segmentShareText } from './results/shares'
import { miniBar } from './results/yearTable'
import { shouldSuggest, toolImportLabel } from './suggest'

const shares = (...values: number[]) =>
  largestRemainderPercents(values.map((value, index) => ({ key: String(index), value })))

test('whole percents add up to 100', () => {
  expect(shares(1, 1, 1).map(({ pct }) => pct)).toEqual([34, 33, 33])
  const [small, large] = shares(0.5, 99.5)
  expect(small).toMatchObject({ pct: 1, underOne: true })
  expect(large).toMatchObject({ pct: 99, underOne: false })
  expect(small && segmentShareText(small, 'fr')).toBe('<\u00a01\u00a0%')
  expect(shares(0, 5, Number.NaN, -2)).toMatchObject([{ key: '1', pct: 100 }])
  expect(shares(0)).toEqual([])
})

test('a plan that ends a year early is short, and one that spends too little is below its target', () => {
  const plan = { depletionAge: null, targetAge: 90 }
  const cases = [
    [{ ...plan, depletionAge: 85 }, 'short'],
    [{ ...plan, depletionAge: 89 }, 'short'],
    [{ ...plan, depletionAge: 90 }, 'onTrack'],
    [plan, 'onTrack'],
    [{ ...plan, actualNetSpending: 94, targetNetSpending: 100 }, 'below'],
    [{ ...plan, actualNetSpending: 95, targetNetSpending: 100 }, 'onTrack'],
    [{ ...plan, actualNetSpending: 111, targetNetSpending: 100 }, 'above'],
    [{ ...plan, actualNetSpending: 50, targetNetSpending: 0 }, 'onTrack'],
  ] as const
  for (const [input, kind] of cases) expect(judgePlan(input).kind).toBe(kind)
})

test('only another value is offered', () => {
  const offers = [
    ['  ', '5'],
    [5, ' 5 '],
    ['5', null],
    [null, '5'],
    [1000, '1,000'],
  ] as const
  expect(offers.map(([offer, current]) => shouldSuggest(offer, current))).toEqual([
    false,
    false,
    true,
    false,
    true,
  ])
})

test('a calculator’s French name has the article that fits it', () => {
  const labels = (['car', 'payroll'] as const).map((tool) => toolImportLabel(tool, true))
  expect(labels).toEqual(['Depuis le calculateur automobile', 'Depuis l’estimateur de paie'])
})

test('a row without amounts has an empty bar', () => {
  expect(miniBar([0, 0], 0)).toEqual({ total: 0, filled: 0, parts: [0, 0] })
  expect(miniBar([30, 10], 80)).toEqual({ total: 40, filled: 50, parts: [75, 25] })
})

test('a day of the calendar is the same in every time zone', () => {
  const zone = process.env.TZ
  for (const name of ['America/Vancouver', 'Pacific/Auckland']) {
    process.env.TZ = name
    expect(formatLongDate('2026-07-05', 'en')).toBe('July 5, 2026')
  }
  process.env.TZ = zone
  expect(payrollCalculatorLink(' qc ', 'fr').label).toBe('WebRAS de Revenu Québec')
  expect(payrollCalculatorLink('', 'en').label).toBe('CRA PDOC calculator')
})

test('an amount that recordings must not show stays out of the plain words', () => {
  const masked = {
    type: 'span',
    props: { 'data-ph-mask': '', children: '$5' },
    $$typeof: Symbol.for('react.transitional.element'),
  }
  expect(plainTextOf(['From', 7, null, masked as never])).toBe('From 7')
})
