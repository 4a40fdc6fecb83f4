/*
 * Checks the pure helpers that order, search, count and regroup features, all on one small set of
 * groups and features. The set is deliberately out of order and has a tie and a missing place, and
 * results are compared as keys joined in order.
 */
import { expect, test } from 'vitest'
import type { FeatureGroupRow, FeatureWire } from '../../data/wire/admin/features'
import { TEXTS } from './texts'
import { byGroup, cleanQuery, countIn, featuresIn, findFeatures, groupsIn, withoutGroup } from './tree'

const group = (key: string, sort_order: number, parent_key: string | null = null): FeatureGroupRow => ({
  key,
  label_en: key,
  label_fr: key,
  icon: null,
  parent_key,
  sort_order,
})
/**
 * Without a place the field is undefined, which sorts as 0.
 */
const feature = (key: string, group_key: string | null, sort_in_group?: number): FeatureWire => ({
  key,
  label: key.toUpperCase(),
  label_fr: null,
  group_key,
  sort_in_group,
})
const keys = (rows: readonly { key: string }[]) => rows.map(({ key }) => key).join(' ')

/**
 * 'homes' and 'cars' tie at 0, so the stable sort leaves them as listed.
 */
const GROUPS = [group('later', 2), group('tools', 1), group('homes', 0, 'tools'), group('cars', 0, 'tools')]
const FEATURES = [
  feature('loan', 'homes', 2),
  feature('rent', 'homes'),
  feature('lease', 'cars', 1),
  feature('all', 'tools', 1),
  feature('sync', null),
]

test('groups and features stand in their order, also those inside another group', () => {
  expect([keys(groupsIn(GROUPS, null)), keys(groupsIn(GROUPS, 'tools'))]).toEqual([
    'tools later',
    'homes cars',
  ])
  expect(keys(featuresIn(FEATURES, 'homes'))).toBe('rent loan')
  // Groups go by the alphabet: cars, homes, tools, then the feature without a group.
  expect(keys(byGroup(FEATURES))).toBe('lease rent loan all sync')
  // One feature of its own, two in 'homes' and one in 'cars'.
  expect(countIn(FEATURES, GROUPS, 'tools')).toBe(4)
})

test('a search looks at keys and both labels, and one with only spaces finds everything', () => {
  const found = (search: string) => keys(findFeatures(FEATURES, cleanQuery(search)))
  // 'homes' is only a group key, which a search doesn't look at.
  expect([found('  '), found(' LEA '), found('homes')]).toEqual([keys(FEATURES), 'lease', ''])
})

test('what was inside a deleted group stays', () => {
  const left = withoutGroup({ groups: GROUPS, features: FEATURES }, 'tools')
  // The two freed groups keep their order number 0, so they stand before 'later' with 2.
  expect(keys(groupsIn(left.groups, null))).toBe('homes cars later')
  expect(keys(left.features.filter(({ group_key }) => group_key === null))).toBe('all sync')
  expect([TEXTS.total(5, 2), TEXTS.total(5, 0), TEXTS.count(1), TEXTS.count(0)]).toEqual([
    '5 total · 2 ungrouped',
    '5 total',
    '1 feature',
    '0 features',
  ])
})
