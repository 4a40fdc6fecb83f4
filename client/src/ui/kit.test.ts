import { createElement as el, Fragment } from 'react'
import { expect, test } from 'vitest'
import { accessibleTextColor } from './accessibleTextColor'
import { parsePxValue, placeDropdown } from './anchored/placeDropdown'
import { avatarHueIndex, initialsFor } from './avatar/initials'
import { contentBoxWidth, styleSizeToPx } from './fittedText/measure'
import { nextEnabled } from './listKeys'
import {
  compareDisplayedValues,
  parseDisplayedNumber,
  valueTextCandidates,
} from './metricCard/displayedNumber'
import { computeTicks } from './range/ticks'
import { flattenOptionGroups, parseOptionChildren } from './select/options'
import { placeTooltip } from './tooltip/placeTooltip'

test('a panel stays inside the window', () => {
  const place = { triggerLeft: 10, triggerRight: 60, viewportWidth: 320 }
  expect(placeDropdown({ ...place, panelWidth: 300, align: 'right' })).toBe(8)
  expect(placeDropdown({ ...place, panelWidth: 400, align: 'left' })).toBe(8)
  expect(placeDropdown({ ...place, triggerLeft: 200, panelWidth: 200, align: 'left' })).toBe(112)
  expect(placeDropdown({ ...place, panelWidth: 0, align: 'right' })).toBe(60)
  expect([' 240px ', '12.5', 7, '50%', null].map(parsePxValue)).toEqual([240, 12.5, 7, undefined, undefined])
})

test('a tooltip is placed where there is room', () => {
  const [size, viewport] = [
    { width: 200, height: 40 },
    { width: 800, height: 600 },
  ]
  const trigger = (top: number, left: number) => ({ top, bottom: top + 20, left, width: 20 })
  expect(placeTooltip(trigger(300, 400), size, viewport, 'auto')).toEqual({ top: 252, left: 310 })
  expect(placeTooltip(trigger(10, 780), size, viewport, 'auto')).toEqual({ top: 38, left: 592 })
})

test('the options of a select, their groups and separators, and the option that a key leads to', () => {
  const option = (value: string, disabled = false) =>
    el('option', { value, disabled, key: value }, value.toUpperCase(), 1)
  const groups = parseOptionChildren([
    option('a', true),
    el(Fragment, { key: 'f' }, option('b')),
    el('optgroup', { key: 'l', label: '── ' }, option('x')),
    el('optgroup', { key: 'g', label: 'Group' }, option('c')),
    'ignored',
  ])
  expect(groups.map(({ isSeparator, options }) => [isSeparator, options.length])).toEqual([
    [false, 2],
    [true, 0],
    [false, 1],
  ])
  const options = flattenOptionGroups(groups)
  expect(options.at(-1)).toEqual({ value: 'c', label: 'C1', disabled: false, group: 'Group' })
  expect([nextEnabled(options, 2, 1), nextEnabled(options, 1, -1), nextEnabled([], 0, 1)]).toEqual([1, 2, -1])
})

test('labels of a slider name the value above them', () => {
  expect(computeTicks(18, 100, 3, 1)).toEqual([18, 59, 100])
  expect(computeTicks(0, 10, 3, 3)).toEqual([0, 10])
  expect([computeTicks(5, 5, 3, 1), computeTicks(0, 1, 3, 0)]).toEqual([[], [0, 0.5, 1]])
})

test.each([
  ['$2,500', 'en', 2_500],
  ['-$1.5M', 'en', -1_500_000],
  ['\u2212$5', 'en', -5],
  ['2\u00a0500\u00a0$', 'fr', 2_500],
  ['1,5\u00a0k$', 'fr', 1_500],
  ['2 of 3', 'en', null],
  ['—', 'en', null],
] as const)('%s (%s) reads as %s', (shown, language, value) =>
  expect(parseDisplayedNumber(shown, language)).toBe(value),
)

test('whether a figure rose or fell', () => {
  const pairs = [
    ['$1,000', '$950'],
    ['$1.2M', '$1.3M'],
    ['—', '$5'],
  ] as const
  expect(pairs.map(([before, after]) => compareDisplayedValues(before, after, 'en'))).toEqual([-1, 1, 0])
})

test.each([
  ['en', '$1,234,567.89', ['$1,234,567.89', '$1,234,568', '$1.2M']],
  ['en', '-$950.40/mo', ['-$950.40/mo', '-$950/mo']],
  ['en', '$2,000,000', ['$2,000,000', '$2.0M']],
  ['en', '12.5%', ['12.5%']],
  ['en', '-$0.40', ['-$0.40']],
  [
    'fr',
    '1\u202f234\u202f567,89\u00a0$',
    ['1\u202f234\u202f567,89\u00a0$', '1\u202f234\u202f568\u00a0$', '1,2\u00a0M$'],
  ],
] as const)('shorter forms (%s) of %s', (language, shown, forms) =>
  expect(valueTextCandidates(shown, language)).toEqual(forms),
)

test('initials and colour of a person', () => {
  const people = [
    { displayName: 'jean-luc picard' },
    { username: 'marie_2024' },
    { email: 'j.doe@example.ca' },
    { displayName: '', username: 'ab12' },
    { displayName: '42', username: 'Élodie' },
    { username: '42' },
  ]
  expect(people.map((person) => initialsFor(person))).toEqual(['JP', 'MA', 'JD', 'AB', 'ÉL', ''])
  expect([avatarHueIndex(''), avatarHueIndex('abc')]).toEqual([0, 3])
})

test('colours of texts and sizes of fields', () => {
  expect(
    [
      '#22C55E',
      'var(--accent-blue)',
      'var(--accent-blue-text)',
      'var(--color-danger, #dc2626)',
      '#123456',
    ].map(accessibleTextColor),
  ).toEqual([
    'var(--status-success-text, #22C55E)',
    'var(--accent-blue-text, var(--accent-blue))',
    'var(--accent-blue-text)',
    'var(--color-danger, #dc2626)',
    '#123456',
  ])
  expect([styleSizeToPx(' 1.5rem ', 20), styleSizeToPx('18px', 20), styleSizeToPx('', 20)]).toEqual([
    30, 18, 16,
  ])
  expect(contentBoxWidth(100, '10px', 'auto')).toBe(90)
})
