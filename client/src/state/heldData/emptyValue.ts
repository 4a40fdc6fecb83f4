import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { isUntouchedCollection, isUntouchedList } from '../portfolio/collection'

/** The quiz stores its answers as soon as its page opens, before any are given. */
const isUnansweredQuiz = (stored: unknown) =>
  isRecord(stored) && stored.submitted === false && Object.values(stored).every((answer) => !answer)

/** Beside the figures stand lists of their names. */
const isBlankProfile = (stored: unknown) =>
  isRecord(stored) &&
  Object.values(stored).every((field) => (Array.isArray(field) ? field.length === 0 : (field ?? '') === ''))

const IS_UNTOUCHED: Partial<Record<StorageKey, (value: unknown) => boolean>> = {
  [STORAGE_KEYS.portfolios]: isUntouchedCollection,
  [STORAGE_KEYS.legacyHoldings]: isUntouchedList,
  [STORAGE_KEYS.sharedProfile]: isBlankProfile,
  [STORAGE_KEYS.scoreAnswers]: isUnansweredQuiz,
}

/** Whether a value is still the untouched default of its key. It isn't worth keeping, and can be overwritten. */
export function isEmptyGuestValue(key: StorageKey, text: string): boolean {
  if (text === '') return true
  try {
    return IS_UNTOUCHED[key]?.(JSON.parse(text)) ?? false
  } catch {
    return false
  }
}
