import { expect, test } from 'vitest'
import {
  answerGap,
  parseQuizAmount,
  QUIZ_FIELDS,
  type QuizAnswers,
  quizFieldError,
  scoreAnswers,
} from './answers'

const answers = (...given: (string | number)[]) =>
  Object.fromEntries(QUIZ_FIELDS.map((field, index) => [field, String(given[index])])) as QuizAnswers

test.each([
  ['60000', 60000],
  ['60 000.50', 60000.5],
  ['1,200_000', 1200000],
  ['0', 0],
  ['', null],
  [' ', null],
  ['-', null],
  ['-5', null],
  ['Infinity', null],
])('"%s" is read as %s', (text, amount) => expect(parseQuizAmount(text)).toBe(amount))

test.each([
  [answers(60000, 3000, 12000, 12000, 90000), 57, [40, 4, 20, 10]],
  [answers(80000, 4000, 24000, 0, 1200000), 100, [40, 6, 0, 100]],
  // More savings than retirement needs count as 100%.
  [answers(60000, 3000, 0, 0, 2000000), 75, [40, 0, 0, 100]],
  [answers(0, 3000, 12000, 12000, 90000), null, [null, 4, null, 10]],
  [answers(60000, 3000, 12000, 12000, 0), null, [40, 4, 20, null]],
])('%j scores %s', (given, composite, values) => {
  const result = scoreAnswers(given)
  const asked = result.components.filter(({ key }) => key !== 'fees' && key !== 'diversification')
  expect([result.composite, asked.map(({ value }) => value)]).toEqual([composite, values])
  // If there is no score, one of the answers is named as the reason.
  expect(QUIZ_FIELDS.some((field) => answerGap(field, given[field]))).toBe(composite === null)
})

test('an amount below zero or beyond all bounds is refused with a reason; half-typed ones are not', () => {
  const reasons = ['-5', '100000000', '-', '12.345', '99999999'].map(
    (text) => quizFieldError(text)?.message?.en,
  )
  expect(reasons).toEqual([
    'Amount cannot be negative',
    'Amount cannot exceed 99999999',
    undefined,
    undefined,
    undefined,
  ])
})
