import { expect, test } from 'vitest'
import { noScoreReason } from './noScoreReason'

const ANSWERS = { income: '60000', expenses: '3000', cash: '0', debt: '0', retirement: '90000' }

test.each([
  ['en', { cash: '' }, 'One more to go: emergency cash on hand.'],
  ['en', { income: '', expenses: '' }, 'Still needed: annual income and monthly expenses.'],
  [
    'fr',
    { income: '', expenses: '', retirement: '' },
    'Il manque encore\u00a0: revenu annuel, dépenses mensuelles et épargne-retraite à ce jour.',
  ],
  ['en', { expenses: '0.00' }, expect.stringMatching(/^Monthly expenses can’t be zero/)],
  ['en', {}, undefined],
] as const)('in %s, %j lacks something: %s', (language, change, reason) =>
  expect(noScoreReason({ ...ANSWERS, ...change }, language)).toEqual(reason),
)
