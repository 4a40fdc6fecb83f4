import { expect, test } from 'vitest'
import { type AdminCounts, badgesOf, NO_COUNTS } from './badges'
import type { AdminTabKey } from './tabs'

const alert = (service_key: string, level: string) => ({
  service_key,
  level,
  label_en: 'A',
  label_fr: 'A',
  pct: 96,
})

test('a number is red when somebody waits too long or something is wrong', () => {
  const cases: [AdminTabKey, Partial<AdminCounts>, string | undefined, string?, string?][] = [
    ['csv-waitlist', { csvWaitlist: { waiting: 31, oldestDays: 0 } }, '31', 'urgent', '31 waiting'],
    ['csv-waitlist', { csvWaitlist: { waiting: 30, oldestDays: 14 } }, '30', 'info'],
    [
      'csv-waitlist',
      { csvWaitlist: { waiting: 5, oldestDays: 15 } },
      '5',
      'urgent',
      '5 waiting · oldest: 15d',
    ],
    ['data-health', { dataSources: { pending: 3, oldestDays: 14 } }, '3', 'info'],
    ['data-health', { dataSources: { pending: 3, oldestDays: 15 } }, '3', 'urgent'],
    ['feedback', { feedback: { new: 4, negativeNew: 0 } }, '4', 'info', '4 new'],
    ['feedback', { feedback: { new: 4, negativeNew: 1 } }, '1/4', 'urgent', '1 negative of 4 new'],
    ['feedback', { feedback: { new: 0, negativeNew: 2 } }, undefined],
    ['usage', { alerts: [alert('finnhub_calls', 'critical')] }, '1', 'urgent'],
    ['infrastructure', { alerts: [alert('finnhub_calls', 'critical')] }, undefined],
    ['infrastructure', { alerts: [alert('a', 'warning'), alert('b', 'warning')] }, '2', 'warning'],
    ['infrastructure', { alerts: [alert('a', 'info')] }, undefined],
  ]
  for (const [tab, counts, label, severity, tooltip] of cases) {
    const badge = badgesOf({ ...NO_COUNTS, ...counts })[tab]
    expect(badge?.label, tab).toBe(label)
    if (severity) expect(badge?.severity, `${tab} ${label}`).toBe(severity)
    if (tooltip) expect(badge?.tooltip.en).toBe(tooltip)
  }
})
