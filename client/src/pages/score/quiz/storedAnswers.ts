import { STORAGE_KEYS } from '../../../data/storageKeys'
import { isRecord } from '../../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import type { ProfileField } from '../../../state/sharedProfile/fields'
import { readSharedProfileField, saveSharedProfileFields } from '../../../state/sharedProfile/storedProfile'
import { QUIZ_FIELDS, type QuizAnswers, type QuizField } from './answers'

export interface Quiz {
  answers: QuizAnswers
  /** The answers have been sent: their score shows. */
  submitted: boolean
}

/** What the calculators ask for too. */
const SHARED_FIELDS: Partial<Record<QuizField, ProfileField>> = {
  income: 'annualIncome',
  expenses: 'monthlyExpenses',
  cash: 'emergencyCash',
  debt: 'nonMortgageDebt',
}

/** Nobody types a longer amount. */
const MAX_LENGTH = 31

const amountText = (value: unknown) => (typeof value === 'string' && value.length <= MAX_LENGTH ? value : '')

/** As it was left, with the figures that the person has given elsewhere since. */
export function openQuiz(): Quiz {
  const stored = readJson(safeLocalStorage(), STORAGE_KEYS.scoreAnswers)
  const record = isRecord(stored) ? stored : {}
  const answerOf = (field: QuizField) => {
    const shared = SHARED_FIELDS[field]
    return (shared && readSharedProfileField(shared)) || amountText(record[field])
  }
  return {
    answers: Object.fromEntries(QUIZ_FIELDS.map((field) => [field, answerOf(field)])) as QuizAnswers,
    submitted: record.submitted === true,
  }
}

/** Whatever the person has chosen about cookies: the page does nothing without its answers. */
export const keepQuiz = ({ answers, submitted }: Quiz) =>
  writeKey(safeLocalStorage(), STORAGE_KEYS.scoreAnswers, JSON.stringify({ ...answers, submitted }))

/** For the calculators, with the person's consent. */
export const shareAnswers = (answers: QuizAnswers) =>
  saveSharedProfileFields(
    Object.fromEntries(
      Object.entries(SHARED_FIELDS).map(([field, shared]) => [shared, answers[field as QuizField]]),
    ),
  )
