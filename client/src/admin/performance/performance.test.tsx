// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { AdminPerformance } from './AdminPerformance'
import { latencyLevel, type Percentile, statusClassLevel } from './latencyLevels'
import { RouteTable } from './RouteTable'

test.each<[Percentile, number, string]>([
  ['p50', 500, 'ok'],
  ['p50', 501, 'critical'],
  ['p95', 500, 'ok'],
  ['p95', 501, 'warning'],
  ['p95', 1000, 'warning'],
  ['p95', 1001, 'critical'],
  ['p99', 2000, 'ok'],
  ['p99', 2001, 'critical'],
])('a %s of %i ms is %s', (percentile, ms, level) => {
  expect(latencyLevel(percentile, ms)).toBe(level)
})

test('only successful answers count as healthy', () => {
  expect(['2xx', '3xx', '4xx', '5xx'].map(statusClassLevel)).toEqual([
    'ok',
    'critical',
    'warning',
    'critical',
  ])
})

test('of many routes the first twenty show, as the backend ranks them', () => {
  const routes = Array.from({ length: 35 }, (_, place) => ({
    route: `GET /${place}`,
    count: place,
    p50: 1,
    p95: 2,
    p99: 3,
    avg: 2,
  }))
  render(
    <LanguageProvider>
      <RouteTable routes={routes} />
    </LanguageProvider>,
  )
  const shown = screen.getAllByRole('rowheader').map(({ textContent }) => textContent)
  expect(shown).toEqual(routes.slice(0, 20).map(({ route }) => route))
})

test('a time that the backend leaves out is unknown, not 0 ms', async () => {
  const report = { overall: { count: 0, p50: null }, routes: [{ route: 'GET /quotes', count: 3, p95: 700 }] }
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(report)))
  render(
    <LanguageProvider>
      <AdminPerformance />
    </LanguageProvider>,
  )
  const textsOf = (role: string) => screen.getAllByRole(role).map(({ textContent }) => textContent)
  await screen.findByRole('table')
  expect(textsOf('definition')).toEqual(['0', '—', '—', '—', '—'])
  expect(textsOf('cell')).toEqual(['3', '—', '700 ms', '—', '—'])
})
