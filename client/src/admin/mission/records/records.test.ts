import { expect, test } from 'vitest'
import { parseFindingText } from '../../../data/wire/admin/findingText'
import { decision, SOCIAL_TEXT } from '../testRecords'
import { dailyRunAge, formatAgoShort, formatDateTime, weeklyRunAge } from './ago'
import { decisionMeaning } from './decisionMeaning'
import { decisionRowTitle } from './decisionTitle'
import { cutText } from './findingText'
import { missionSourceLabel } from './labels'

test('a finding tells what happened and why it matters', () => {
  expect(parseFindingText(SOCIAL_TEXT)).toEqual({
    recognized: true,
    raw: SOCIAL_TEXT,
    verdict: '4/5',
    date: '2026-03-01',
    account: 'maple_fin',
    platform: 'Reddit',
    what: 'Users ask for a TFSA room tracker',
    why: 'promote the registered-accounts view.',
  })
})

test.each([
  ['free text', '@jo (X): this. Transposition Talvo: that', { recognized: false }],
  [
    'without a reason it stays whole, yet who said it is known',
    '[Intel — VERDICT 2/3] @jo (X): this.',
    { recognized: false, category: 'Intel', verdict: '2/3', account: 'jo', platform: 'X' },
  ],
  ['a verdict with blanks is none', '[verdict 2 / 3] a', { recognized: false, category: 'verdict 2 / 3' }],
  [
    'nobody said it',
    '[Intel — 2026-03-01]\ntransposition  talvo : that',
    { recognized: true, category: 'Intel', date: '2026-03-01', why: 'that' },
  ],
  [
    'the account comes after the reason',
    '[Intel] Transposition Talvo: that (@jo (X): this',
    { recognized: true, category: 'Intel', account: 'jo', platform: 'X', why: 'that (@jo (X): this' },
  ],
])('%s', (_, raw, found) => {
  expect(parseFindingText(raw)).toEqual({ raw, ...found })
})

test.each([
  [
    'Recurring pattern (3×) — cowork-social-watch · social-pattern · tfsa',
    '3 "Marketing angle" signals from Social watch · theme tfsa',
    '3 signaux de type «\u00a0Angle marketing\u00a0» depuis Veille sociale · thème tfsa',
  ],
  [
    'Recurring (1×) — lint · code-drift · unclassified (30 days)',
    '1 "Code" signal from Code audit',
    '1 signal de type «\u00a0Code\u00a0» depuis Audit de code',
  ],
  [
    'Recurring — new-watcher · new-class',
    '"new-class" signals from new-watcher',
    'Signaux «\u00a0new-class\u00a0» depuis new-watcher',
  ],
  ['Recurring (4×)', 'Recurring (4×)', 'Recurring (4×)'],
])('the title "%s" reads "%s"', (title, en, fr) => {
  expect([decisionRowTitle(decision({ title }), 'en'), decisionRowTitle(decision({ title }), 'fr')]).toEqual([
    en,
    fr,
  ])
  expect(decisionRowTitle(decision({ title, source: 'manual' }), 'en')).toBe(title)
})

test.each([
  [
    'who found it makes it internal',
    { title: 'A (2×) — check-docs · tax-data', source: 'growth-G1', pattern_class: 'tax-data' },
    'The internal pattern “tax-data” showed up 2× ',
  ],
  [
    'a class without a theme says too little',
    { title: 'A (2×) — lint · social-pattern · unclassified' },
    'without a theme appeared 2× ',
  ],
  ['with a theme it can be acted on', {}, 'tactic “tfsa” appeared 3× '],
  [
    'how often isn’t known',
    { title: 'A', source: 'intel-external', pattern_class: 'regulator-change' },
    'rules or wording in the last',
  ],
  [
    'a class that is no class',
    { title: 'A', pattern_class: 'toString' },
    '“toString” came from Recurring pattern in',
  ],
  ['no class at all', { title: 'A', source: 'manual' }, '“unknown” came from Manual entry in'],
])('what a decision means: %s', (_, fields, what) => {
  const meaning = decisionMeaning(decision(fields), 'en')
  expect(meaning.what).toContain(what)
  expect(Boolean(meaning.help)).not.toBe(Boolean(meaning.nohelp))
})

test('a key that the panel doesn’t know stands for itself', () => {
  expect([missionSourceLabel('constructor', 'en'), missionSourceLabel('lint', 'fr')]).toEqual([
    'constructor',
    'Audit de code',
  ])
})

test('a text is cut after whole characters', () => {
  expect([cutText('ab🍁', 3), cutText('ab🍁c', 3)]).toEqual(['ab🍁', 'ab🍁…'])
})

const NOW = Date.parse('2026-03-31T12:00:00Z')
const HOUR = 3_600_000

test.each([
  [-HOUR, 'just now', 'à l’instant'],
  [59_999, 'just now', 'à l’instant'],
  [60_000, '1m ago', 'il y a 1 min'],
  [24 * HOUR - 1, '23h ago', 'il y a 23 h'],
  [30 * 24 * HOUR - 1, '29d ago', 'il y a 29 j'],
  [30 * 24 * HOUR, '2026-03-01', '2026-03-01'],
])('%i ms ago reads "%s"', (ms, en, fr) => {
  const time = new Date(NOW - ms).toISOString()
  expect([formatAgoShort(time, 'en', NOW), formatAgoShort(time, 'fr', NOW)]).toEqual([en, fr])
})

test('a time that is missing or can’t be read', () => {
  expect([formatAgoShort(null, 'en'), formatAgoShort('soon', 'en')]).toEqual(['—', '—'])
  expect([formatDateTime(null, 'en'), formatDateTime('soon', 'en')]).toEqual(['', ''])
})

test('how long ago the watchers ran', () => {
  expect([0.5, 1.4, null].map((hours) => dailyRunAge(hours, 'en'))).toEqual(['30m ago', '1h ago', '0h ago'])
  expect([84, null].map((hours) => weeklyRunAge(hours, 'en'))).toEqual(['4d ago', '—'])
})
