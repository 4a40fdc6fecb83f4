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
  /** The answers as they were when the page opened, or when they were last shared. */
  known: QuizAnswers
}

/** What the calculators ask for too. */
const SHARED_FIELDS: Partial<Record<QuizField, ProfileField>> = {
  income: 'annualIncome',
  expenses: 'monthlyExpenses',
  cash: 'emergencyCash',
  debt: 'nonMortgageDebt',
}

/** No real amount is longer. */
const MAX_LENGTH = 31

const amountText = (value: unknown) => (typeof value === 'string' && value.length <= MAX_LENGTH ? value : '')

/** The quiz as it was left, with figures that the person has entered elsewhere since. */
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

/** Saved whatever the person has chosen about cookies, since the page can't work without its answers. */
export const keepQuiz = ({ answers, submitted }: Quiz) =>
  writeKey(safeLocalStorage(), STORAGE_KEYS.scoreAnswers, JSON.stringify({ ...answers, submitted }))

/**
 * Shares the answers with the calculators, if the person allows it. Answers that they didn't change are left out: the
 * person may have changed those figures elsewhere since.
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
