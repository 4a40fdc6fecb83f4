import { expect, test } from 'vitest'
import { decision } from '../testRecords'
import { type SortMode, sortDecisions } from './sortRecords'

const record = (id: string, severity: string, source: string, created_at: string | null) =>
  decision({ id, severity, source, created_at })

const RECORDS = [
  record('a', 'unheard-of', 'growth-G3', '2026-03-04T00:00:00Z'),
  record('b', 'blocker', 'growth-G3', '2026-03-01T00:00:00Z'),
  record('c', 'info', 'check-docs', null),
  record('d', 'blocker', 'check-docs', '2026-03-02T00:00:00Z'),
]

test.each([
  ['severity', 'dbca'],
  ['newest', 'adbc'],
  ['oldest', 'cbda'],
  ['source', 'cdab'],
  ['toString', 'abcd'],
])('sorted by %s', (mode, order) => {
  const sorted = sortDecisions(RECORDS, mode as SortMode)
  expect(sorted.map(({ id }) => id).join('')).toBe(order)
})
