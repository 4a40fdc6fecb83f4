import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isUntouchedCollection, isUntouchedList } from '../portfolio/collection'
import { isBlankProfile } from '../sharedProfile/fields'

/** Each owner knows its own default. */
const IS_UNTOUCHED: Partial<Record<StorageKey, (value: unknown) => boolean>> = {
  [STORAGE_KEYS.portfolios]: isUntouchedCollection,
  [STORAGE_KEYS.legacyHoldings]: isUntouchedList,
  [STORAGE_KEYS.sharedProfile]: isBlankProfile,
}

/** Only the untouched default of its key: not worth holding, and free to be written over. */
export function isEmptyGuestValue(key: StorageKey, text: string): boolean {
  if (text === '') return true
  try {
    return IS_UNTOUCHED[key]?.(JSON.parse(text)) ?? false
  } catch {
    return false
  }
}
