// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { FIRE_HANDOFF_KEY, saveFireToDrawdownHandoff, takeFireHandoff } from './fireHandoff'

test('a result can be taken once, and a damaged one not at all', () => {
  const result = {
    source: 'fire',
    portfolioAtRetirement: 1_000_000,
    retirementAge: 55,
    cppStartAge: 65,
    cppYears: 30,
    oasStartAge: 65,
  } as const
  saveFireToDrawdownHandoff(result)
  expect([takeFireHandoff(), takeFireHandoff()]).toEqual([result, undefined])
  for (const text of [
    '{',
    '{"source":"fire","portfolioAtRetirement":1}',
    JSON.stringify({ ...result, source: 'drawdown' }),
  ]) {
    sessionStorage.setItem(FIRE_HANDOFF_KEY, text)
    expect(takeFireHandoff()).toBeUndefined()
    expect(sessionStorage.getItem(FIRE_HANDOFF_KEY)).toBeNull()
  }
})
