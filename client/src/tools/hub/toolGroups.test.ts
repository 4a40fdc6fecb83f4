// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { TOOL_GROUPS } from '../../data/toolGroups'
import { loadToolOrder, saveToolOrder, withMovedTool } from './tileOrder'
import { ALL_TOOL_KEYS, effectiveGroups, groupIconFor, readRemoteGroups } from './toolGroups'

const shown = (order: readonly string[], id: string) =>
  order.filter((key) => TOOL_GROUPS.find((group) => group.id === id)?.keys.some((own) => own === key))

test('a dropped calculator takes the place of the one it is dropped on', () => {
  const up = withMovedTool(ALL_TOOL_KEYS, 'capgains', 'mortgage')
  expect(up[0]).toBe('capgains')
  expect(shown(up, 'realestate')).toEqual(['capgains', 'mortgage', 'rentbuy'])
  const down = withMovedTool(ALL_TOOL_KEYS, 'mortgage', 'capgains')
  expect(shown(down, 'realestate')).toEqual(['rentbuy', 'capgains', 'mortgage'])
  saveToolOrder(up)
  expect(loadToolOrder()).toEqual(up)
  for (const damaged of [
    '{',
    '[]',
    JSON.stringify([...up.slice(1), 'tfsa']),
    JSON.stringify([...up, 'car']),
  ]) {
    localStorage.setItem('tools-hub-order', damaged)
    expect(loadToolOrder()).toBe(ALL_TOOL_KEYS)
  }
})

const restOf = (id: string, listed: string) =>
  TOOL_GROUPS.find((group) => group.id === id)?.keys.filter((key) => key !== listed) ?? []

test('the operators’ groups come first, and lose no calculator', () => {
  const group = (label: string, ...keys: string[]) => ({
    label_en: label,
    label_fr: label,
    features: [...keys.map((key) => ({ key: `tool_${key}` })), null],
  })
  const answer = [
    null,
    { key: 'tools', sub_groups: [null, group('Real Estate', 'mortgage'), group('Money', 'budget', 'car')] },
  ]
  const groups = effectiveGroups(readRemoteGroups(answer))
  expect(groups.map(({ labelEn, keys }) => [labelEn, keys])).toEqual([
    ['Real Estate', ['mortgage', 'rentbuy', 'capgains']],
    ['Money', ['budget', 'car', ...restOf('debt', 'car'), ...restOf('budget', 'budget')]],
    ['Savings & Retirement', TOOL_GROUPS[2]?.keys],
  ])
  expect(readRemoteGroups({ error: 1 })).toBeNull()
  expect(effectiveGroups(null)).toBe(TOOL_GROUPS)
  expect([groupIconFor(['car', 'payroll', 'budget']), groupIconFor([])]).toEqual(['budget', undefined])
})
