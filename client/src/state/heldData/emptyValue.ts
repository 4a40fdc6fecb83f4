import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { isPortfolioState, isPristineDefaultPortfolio } from '../portfolio/collection'

/** Only the untouched default of its key: not worth holding, and free to be written over. */
export function isEmptyGuestValue(key: StorageKey, text: string): boolean {
  if (text === '') return true
  let value: unknown
  try {
    value = JSON.parse(text)
  } catch {
    return false
  }
  if (key === STORAGE_KEYS.portfolios) {
    if (!isPortfolioState(value) || value.portfolios.length !== 1) return false
    return value.portfolios.every(isPristineDefaultPortfolio)
  }
  if (key === STORAGE_KEYS.legacyHoldings) return Array.isArray(value) && value.length === 0
  if (key === STORAGE_KEYS.sharedProfile) {
    return isRecord(value) && Object.values(value).every((field) => field === '' || field == null)
  }
  return false
}
