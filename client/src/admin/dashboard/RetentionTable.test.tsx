// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { RetentionTable } from './RetentionTable'

const textsOf = (role: string) => screen.getAllByRole(role).map(({ textContent }) => textContent)

test('of many cohorts the first eight show, for eight weeks after their first', () => {
  const values = [100, 0, ...Array.from({ length: 9 }, () => 12)].map((percentage) => ({ percentage }))
  const cohorts = Array.from({ length: 12 }, (_, week) => ({ peopleCount: week, values }))
  const data = [{ ...cohorts[0], date: '2026-03-07', peopleCount: 40, values }, ...cohorts.slice(1)]
  render(<RetentionTable insight={{ id: '1', name: 'Who comes back', type: 'retention', data }} />)
  expect(textsOf('columnheader')).toEqual([
    'Cohort',
    'Users',
    ...[1, 2, 3, 4, 5, 6, 7, 8].map((n) => `W${n}`),
  ])
  expect(textsOf('rowheader')).toEqual(['Mar 7', ...[1, 2, 3, 4, 5, 6, 7].map((n) => `Week ${n}`)])
  expect(textsOf('cell').slice(0, 9)).toEqual(['40', '—', ...Array.from({ length: 7 }, () => '12%')])
})
