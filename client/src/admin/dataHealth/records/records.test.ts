import { expect, test } from 'vitest'
import type { SourceStateWire } from '../../../data/wire/admin/dataSources'
import { changeCounts } from '../automation/changeCounts'
import { formatTimeAgo } from './formatTimeAgo'
import { healthGroupOf } from './healthGroup'

test('times are told as far back as they matter', () => {
  const now = Date.parse('2026-06-30T12:00:00Z')
  const [minute, hour] = [60_000, 3_600_000]
  const cases: [agoMs: number, en: string, fr: string][] = [
    [-hour, 'just now', 'à l’instant'],
    [59_000, 'just now', 'à l’instant'],
    [59 * minute, '59 min ago', 'il y a 59 min'],
    [60 * minute, '1h ago', 'il y a 1 h'],
    [24 * hour - minute, '23h ago', 'il y a 23 h'],
    [29 * 24 * hour, '29d ago', 'il y a 29 j'],
    [30 * 24 * hour, '2026-05-31', '2026-05-31'],
  ]
  for (const [ago, en, fr] of cases) {
    const time = new Date(now - ago).toISOString()
    expect([formatTimeAgo(time, 'en', now), formatTimeAgo(time, 'fr', now)]).toEqual([en, fr])
  }
  expect([formatTimeAgo(null, 'en'), formatTimeAgo('soon', 'en')]).toEqual(['never', '—'])
})

test('a source stands with those that need the same of an operator', () => {
  const cases: [status: string | null, stale: boolean, group: string][] = [
    ['failed', true, 'failed'],
    ['pending', true, 'pending'],
    [null, false, 'attention'],
    ['approved', true, 'attention'],
    ['approved', false, 'ok'],
    ['archived', false, 'ok'],
  ]
  for (const [status, stale, group] of cases) {
    const state = status === null ? null : ({ status } as SourceStateWire)
    expect(healthGroupOf({ state, stale }), `${status}, ${stale}`).toBe(group)
  }
})

test('an upload counts what has changed, where the backend has counted', () => {
  const result = { key: 'ei', ok: true }
  const counts = { addedCount: 2, changedCount: 1, removedCount: 0 }
  expect(changeCounts({ ...result, ...counts })).toBe('\u00a0· +2 / ~1 / -0')
  expect(changeCounts({ ...result, addedCount: 0, changedCount: 0 })).toBe('')
  expect(changeCounts({ ...result, changedCount: 3 })).toBe('')
})
