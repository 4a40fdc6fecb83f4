import { STORAGE_KEYS } from '../../../data/storageKeys'
import { isRecord } from '../../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import { hasPreferencesConsent } from '../../../state/consent/consentRecord'
import type { ProfileField } from '../../../state/sharedProfile/fields'
import type { SharedProfileContextValue } from '../../../state/sharedProfile/sharedProfileContext'
import { readSharedProfileField } from '../../../state/sharedProfile/storedProfile'
import { QUIZ_FIELDS, type QuizAnswers, type QuizField } from './answers'

export interface Quiz {
  answers: QuizAnswers
  /** The answers have been sent: their score shows. */
  submitted: boolean
  /** As the page found them, or shared them last. */
  known: QuizAnswers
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
  const answers = Object.fromEntries(QUIZ_FIELDS.map((field) => [field, answerOf(field)])) as QuizAnswers
  return { answers, submitted: record.submitted === true, known: answers }
}

/** Whatever the person has chosen about cookies: the page does nothing without its answers. */
export const keepQuiz = ({ answers, submitted }: Quiz) =>
  writeKey(safeLocalStorage(), STORAGE_KEYS.scoreAnswers, JSON.stringify({ ...answers, submitted }))

/**
 * For the calculators, with the person's consent. What they left as the page had found it is no news: they may have
 * changed it elsewhere since.
 */
export function shareAnswers({ answers, known }: Quiz, profile: SharedProfileContextValue) {
  if (!hasPreferencesConsent()) return
  for (const field of QUIZ_FIELDS) {
    const shared = SHARED_FIELDS[field]
    if (shared && (answers[field] !== known[field] || profile[shared] === '')) {
      profile.setField(shared, answers[field])
    }
  }
}
