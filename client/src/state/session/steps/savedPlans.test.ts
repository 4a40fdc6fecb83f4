// @vitest-environment jsdom
import { beforeEach, expect, test } from 'vitest'
import { heldKey } from '../../heldData/manifest'
import { forgetAccount, takeOverFigures } from './figures'
import { endSession } from './order'

const PLANS = 'talvo-fire-mc-scenarios-v1'
const plan = (name: string, savedAt: number) => ({ id: name, name, savedAt })
const save = (...plans: ReturnType<typeof plan>[]) => localStorage.setItem(PLANS, JSON.stringify(plans))
const names = () =>
  (JSON.parse(localStorage.getItem(PLANS) ?? '[]') as { name: string }[]).map(({ name }) => name)

beforeEach(() => localStorage.clear())

test.each(['chosen', 'away'] as const)(
  'plans wait for their owner after a session that ends: %s',
  (reason) => {
    takeOverFigures('ada')
    save(plan('at 60', 1))
    endSession('ada', reason)
    expect(names()).toEqual([])

    takeOverFigures('bob')
    expect(names()).toEqual([])
    save(plan('Bob’s', 2))
    localStorage.setItem('talvo-score-v1', '{"submitted":true}')
    // Now Bob’s figures are put aside, in the place of those of Ada.
    endSession('bob', 'ended')
    save(plan('of a guest', 3))

    takeOverFigures('ada')
    expect(names()).toEqual(['of a guest', 'at 60'])
    endSession('ada', 'chosen')
    takeOverFigures('bob')
    expect(names()).toEqual(['Bob’s'])
  },
)

test('a deleted account takes its plans along, wherever they are, and nobody else’s', () => {
  takeOverFigures('ada')
  save(plan('at 60', 1))
  endSession('ada', 'chosen')
  takeOverFigures('bob')
  save(plan('Bob’s', 2))
  endSession('bob', 'away')
  expect(localStorage.getItem(heldKey(PLANS))).toContain('Bob’s')

  forgetAccount('ada')
  expect(Object.entries(localStorage).flat().join()).not.toContain('at 60')
  forgetAccount('bob')
  expect(Object.entries(localStorage).flat().join()).not.toContain('Bob’s')
})
