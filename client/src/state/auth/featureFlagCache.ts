import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'

// The last known feature flags. They apply until the backend answers.

export const FEATURE_FLAG_CACHE_KEY = STORAGE_KEYS.featureFlags

export function readFeatureFlagCache(): Record<string, string> | null {
  const stored = readJson(safeLocalStorage(), FEATURE_FLAG_CACHE_KEY)
  const isValid = isRecord(stored) && Object.values(stored).every((value) => typeof value === 'string')
  return isValid ? (stored as Record<string, string>) : null
}

export const writeFeatureFlagCache = (flags: Record<string, string>) =>
  void writeKey(safeLocalStorage(), FEATURE_FLAG_CACHE_KEY, JSON.stringify(flags))
