// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { announceOtherFigures } from '../../../state/session/personalFigures'
import { entry } from '../form/fields'
import { PLAN_LIMIT, useSavedPlans } from './useSavedPlans'

const KIND = {
  key: 'tool_plans',
  inputs: { age: entry('30') },
  readSummary: ({ total }: Readonly<Record<string, unknown>>) =>
    typeof total === 'number' ? { total } : undefined,
} as const
const open = () => renderHook(() => useSavedPlans(KIND)).result

beforeEach(() => localStorage.clear())

test('plans come back newest first, up to the limit', () => {
  const plans = open()
  const save = (name: string) =>
    act(() => plans.current.save(name, (n) => `Plan ${n}`, { age: '40' }, { total: 5 }))
  save('  ')
  save('x'.repeat(50))
  for (let n = 2; n <= PLAN_LIMIT; n++) save('')
  const again = open().current
  expect(again.isFull).toBe(true)
  expect(again.plans).toHaveLength(PLAN_LIMIT)
  expect(again.plans.at(-1)).toMatchObject({ name: 'Plan 1', inputs: { age: '40' }, summary: { total: 5 } })
  expect(again.plans.at(-2)?.name).toHaveLength(40)
})

test('two tabs that each save a plan keep both', () => {
  const [here, there] = [open(), open()]
  const save = (tab: typeof here, name: string) =>
    act(() => {
      tab.current.save(name, String, { age: '40' }, { total: 5 })
      window.dispatchEvent(new StorageEvent('storage', { key: KIND.key }))
    })
  save(here, 'A')
  save(there, 'B')
  expect(open().current.plans.map(({ name }) => name)).toEqual(['B', 'A'])
  expect(here.current.plans).toHaveLength(2)
})

test('somebody who signs in while the calculator is open keeps their plans when they save another one', () => {
  const tab = open()
  const theirs = { id: 'a', name: 'Theirs', savedAt: 1, inputs: {}, summary: { total: 1 } }
  localStorage.setItem('tool_plans', JSON.stringify([theirs]))
  act(() => announceOtherFigures())
  act(() => tab.current.save('New', String, { age: '40' }, { total: 5 }))
  expect(open().current.plans.map(({ name }) => name)).toEqual(['New', 'Theirs'])
})

test('a damaged plan goes alone, and an older one gets the defaults it lacks', () => {
  const good = { id: 'a', name: 'Old', savedAt: 1, inputs: {}, summary: { total: 1 } }
  localStorage.setItem('tool_plans', JSON.stringify([null, { ...good, summary: {} }, { id: 'b' }, good]))
  expect(open().current.plans).toEqual([{ ...good, inputs: { age: '30' } }])
  localStorage.setItem('tool_plans', '{')
  expect(open().current.plans).toEqual([])
})
