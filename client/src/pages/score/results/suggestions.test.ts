import { expect, test } from 'vitest'
import { scoreAnswers } from '../quiz/answers'
import { firstVital } from './suggestions'

test.each([
  ['debts on cards and little else', { cash: 2_000, debt: 14_000 }, 'debt'],
  ['no debts, but a month of cash', { cash: 3_000, debt: 0 }, 'emergency'],
  ['debts and cash within their ranges', { cash: 9_000, debt: 11_000 }, 'retirement'],
])('%s: retirement scores lowest, but what presses comes first', (_, { cash, debt }, first) => {
  const answers = { income: 55_000, expenses: 3_000, cash, debt, retirement: 8_000 }
  const texts = Object.entries(answers).map(([field, amount]) => [field, String(amount)])
  const result = scoreAnswers(Object.fromEntries(texts))
  const lowest = result.components.toSorted((a, b) => (a.score ?? 101) - (b.score ?? 101))[0]
  expect([lowest?.key, firstVital(result)]).toEqual(['retirement', first])
})
