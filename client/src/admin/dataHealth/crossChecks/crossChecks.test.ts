import { expect, test } from 'vitest'
import type { CrossCheckWire } from '../../../data/wire/admin/dataSources'
import { crossCheckSummary } from './crossCheckSummary'
import { formatRefValue, formatSignedDelta } from './formatFigures'

test('compared figures lose no digit that matters', () => {
  const values = [0.0595, 1e-7, 1500, 1.23456789, -0.5, null, undefined].map(formatRefValue)
  expect(values).toEqual(['0.0595', '1e-7', '1,500', '1.234568', '-0.5', '—', '—'])
  expect([0, -0.25, 1500, -12.5].map(formatSignedDelta)).toEqual(['+0', '−0.25', '+1,500', '−12.5'])
})

test('a check tells its outcome in one line', () => {
  const side = (value: number | null) => ({ source: 'cpp', field: 'RATE', value })
  const compared = { type: 'equality', a: side(5), b: side(3), delta: 2 }
  const cases: [check: Partial<CrossCheckWire>, mark: string, en: string, fr: string][] = [
    [{ ...compared, status: 'diverged' }, 'warning', '5 ≠ 3  (Δ +2)', '5 ≠ 3  (Δ +2)'],
    [{ ...compared, status: 'diverged', delta: null }, 'warning', '5 ≠ 3', '5 ≠ 3'],
    [{ type: 'equality', status: 'ok', a: null, b: side(3) }, 'success', '— = 3', '— = 3'],
    [{ ...compared, status: 'error' }, 'waiting', 'insufficient data', 'données insuffisantes'],
    [{ type: 'plausibility', status: 'ok', detail: '7000 / 500' }, 'success', '7000 / 500', '7000 / 500'],
    [{ type: 'plausibility', status: 'ok' }, 'success', 'ok', 'valide'],
    [{ type: 'plausibility', status: 'diverged', detail: null }, 'warning', 'failed', 'échec'],
  ]
  for (const [part, mark, en, fr] of cases) {
    const check = part as CrossCheckWire
    expect([crossCheckSummary(check, 'en'), crossCheckSummary(check, 'fr').summary]).toEqual([
      { mark, summary: en },
      fr,
    ])
  }
})
