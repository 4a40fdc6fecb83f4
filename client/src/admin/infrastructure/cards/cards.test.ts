import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { InfrastructureReport, QuoteSourcesWire } from '../../../data/wire/admin/infrastructure'
import { readAnswer } from '../../api/blankAnswers'
import { formatAgo, formatPctBounded } from './formats'
import { quoteFigures } from './quoteFigures'
import { serviceFigures } from './serviceFigures'

const NOW = Date.parse('2026-03-07T12:00:00Z')
beforeEach(() => void vi.useFakeTimers({ now: NOW }))
afterEach(() => void vi.useRealTimers())

const before = (seconds: number) => new Date(NOW - seconds * 1000).toISOString()

test.each([
  [30, '< 1 min ago', 'à l’instant'],
  [-90, '< 1 min ago', 'à l’instant'],
  [59 * 60 + 40, '60 min ago', 'il y a 60 min'],
  [23 * 3600 + 40 * 60, '24h ago', 'il y a 24 h'],
  [36 * 3600, '2d ago', 'il y a 2 j'],
])('%i seconds ago', (seconds, english, french) => {
  expect([formatAgo(before(seconds)), formatAgo(before(seconds), true)]).toEqual([english, french])
})

test('a time that is missing or none is a dash', () => {
  expect([null, '', 'soon'].map((time) => formatAgo(time))).toEqual(['—', '—', '—'])
})

test.each([
  [0, 3, 1000, '<1%'],
  [100, 999, 1000, '>99%'],
  [100, 1000, 1000, '100%'],
  [0, 0, 0, '0%'],
  [null, 3, 1000, '—'],
])('a share of %s for %i of %i', (rate, count, total, shown) => {
  expect(formatPctBounded(rate, count, total)).toBe(shown)
})

const quotes = (total: number) => ({
  total,
  primaryRate: 100,
  degradedRate: 0,
  failedRate: 0,
  successRate: 100,
  breakdown: { yahooPrimary: total - 1, twelveData: 0, yahooVariant: 0, failed: 1 },
})

test.each([
  ['window', ['400 quotes · window open since 2h ago', '>99% primary · 10,000']],
  ['lifetime', ['all time · 10,000 quotes']],
  ['none', ['not enough data (10,000 of 50)']],
])('the sample of prices by "%s"', (basis, shown) => {
  const sources: Partial<QuoteSourcesWire> = {
    basis,
    windowStartedAt: before(7200),
    minSample: 50,
    window: quotes(400),
    lifetime: quotes(10_000),
  }
  const { metrics, bar } = quoteFigures(sources as QuoteSourcesWire, 'en')
  expect(metrics.slice(4).map(({ value }) => value)).toEqual(shown)
  expect(bar.label).toBe('Source split: >99% primary, 0% fallback, <1% unresolved')
})

test('the largest tables are listed, and what went wrong only where something did', () => {
  const rowCounts = { a: 1, b: 7, c: 7, d: 9, e: 3, f: 2, g: 12 }
  const report = {
    render: {},
    supabase: { rowCounts },
    finnhub: { consecutiveFailures: 2 },
    twelveData: { configured: true, consecutiveFailures: 0 },
    resend: {},
    nvidia: {},
    scrapers: {
      yahoo: { status: 'critical', consecutiveFailures: 6 },
      tmx: {},
      exchangeRate: { rate: 1.36 },
    },
    posthog: { configured: false },
    turnstile: { successRate: null },
  } as unknown as InfrastructureReport
  const figures = serviceFigures(report, 'en')
  const labels = (card: keyof typeof figures) => figures[card].map(({ label }) => label)
  expect(labels('supabase').slice(2)).toEqual(['g', 'd', 'b', 'c', 'e'])
  expect(labels('finnhub')).toContain('Consecutive failures')
  expect(labels('twelveData')).toEqual(['Configured', 'Last success'])
  expect(figures.prices.map(({ value }) => value)).toEqual(['✗ 6 failures', '—', '$1.3600', '—'])
  expect(figures.posthog).toEqual([{ label: 'Configured', value: '✗' }])
})

test('nothing is claimed of services that the backend leaves out', () => {
  const figures = serviceFigures(readAnswer('GET /admin/infrastructure', {}), 'en')
  const values = Object.values(figures).flatMap((lines) => lines.map(({ value }) => value))
  expect([...new Set(values)]).toEqual(['—', 'No data'])
})
