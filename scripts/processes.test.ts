import { expect, test } from 'vitest'
import { run } from './processes.mjs'

const SOON = 0.02

test.each([
  ['says nothing', 'setInterval(() => {}, 1000)', { quietMinutes: SOON }, /nothing was heard/],
  ['never ends', 'setInterval(() => console.log("on"), 100)', { limitMinutes: SOON }, /in all/],
  [
    'is slow, but heard of',
    'let n = 0; setInterval(() => ++n < 20 ? console.log(n) : process.exit(), 100)',
    { quietMinutes: SOON },
    null,
  ],
])('a program that %s', async (_situation, code, limits, ended) => {
  const result = await run(['-e', code], limits)
  if (ended) expect(result.ended).toMatch(ended)
  else expect(result).toMatchObject({ ended: null, code: 0 })
})
