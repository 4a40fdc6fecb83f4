import {
  computeHealthScore,
  type HealthScoreResult,
  portfolioRetirementProgress,
} from '../../../engines/health/score'
import type { FieldRule } from '../../../ui/fields/fieldRules'
import { validateField } from '../../../ui/fields/validateField'

export const QUIZ_FIELDS = ['income', 'expenses', 'cash', 'debt', 'retirement'] as const
export type QuizField = (typeof QUIZ_FIELDS)[number]

/** Dollars, as they were typed: `expenses` a month, `income` a year. */
export type QuizAnswers = Record<QuizField, string>

export const QUIZ_RULE: FieldRule = { type: 'currency', allowClamp: false, tierOverride: 'block' }

/** Why an answer can't be sent: it is below zero, or too large. */
export function quizFieldError(answer: string) {
  const result = validateField(answer, QUIZ_RULE)
  return result?.tier === 'block' ? result : null
}

/** Null if the text isn't an amount. */
export function parseQuizAmount(answer: string): number | null {
  const digits = answer.replace(/[\s,_]/g, '')
  const amount = digits === '' ? Number.NaN : Number(digits)
  return Number.isFinite(amount) && amount >= 0 ? amount : null
}

/** The score from the answers alone. Measures that need a portfolio stay unknown. */
export function scoreAnswers(answers: QuizAnswers): HealthScoreResult {
  const monthlyExpenses = parseQuizAmount(answers.expenses)
  return computeHealthScore({
    annualIncome: parseQuizAmount(answers.income),
    monthlyExpenses,
    emergencyCash: parseQuizAmount(answers.cash),
    nonMortgageDebt: parseQuizAmount(answers.debt),
    retirementProgressPct: portfolioRetirementProgress(parseQuizAmount(answers.retirement), monthlyExpenses),
  })
}

/** Nothing can be compared with an income, expenses or savings of zero. Cash and debts may be zero. */
const ABOVE_ZERO: readonly QuizField[] = ['income', 'expenses', 'retirement']

export type AnswerGap = 'missing' | 'zero'

/** Why an answer gives no score; undefined when it does its part. */
export function answerGap(field: QuizField, answer: string): AnswerGap | undefined {
  const amount = parseQuizAmount(answer)
  if (amount === null) return 'missing'
  return amount === 0 && ABOVE_ZERO.includes(field) ? 'zero' : undefined
}
