import { AI_DESTINATION_LABEL } from '../../data/buildSettings'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { removeKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { CONSENT_MAX_AGE_MS, readUnexpired } from '../consent/storedRecord'

export const AI_CONSENT_STORAGE_KEY = STORAGE_KEYS.aiConsent
export const AI_CONSENT_VERSION = 1

/** Everything that is sent to the assistant with a question. */
export const AI_CONSENT_DATA_CATEGORIES = [
  'ticker',
  'security name',
  'sector',
  'country',
  'currency',
  'dividend yield',
  'price',
  'share count',
  'total value',
  'account name',
] as const

export interface AIConsentRecord {
  version: typeof AI_CONSENT_VERSION
  choice: 'granted' | 'declined'
  /** The name, country and address of the service. */
  destination: string
  data_categories: readonly string[]
  timestamp: string
  expires_at: string
}

const isAIConsentRecord = (stored: unknown): stored is AIConsentRecord =>
  isRecord(stored) &&
  stored.version === AI_CONSENT_VERSION &&
  (stored.choice === 'granted' || stored.choice === 'declined') &&
  typeof stored.destination === 'string' &&
  Array.isArray(stored.data_categories) &&
  typeof stored.timestamp === 'string' &&
  typeof stored.expires_at === 'string'

export const readAIConsentRecord = () => readUnexpired(AI_CONSENT_STORAGE_KEY, isAIConsentRecord)

export function writeAIConsentRecord(choice: AIConsentRecord['choice']): AIConsentRecord {
  const now = Date.now()
  const record: AIConsentRecord = {
    version: AI_CONSENT_VERSION,
    choice,
    destination: AI_DESTINATION_LABEL,
    data_categories: AI_CONSENT_DATA_CATEGORIES,
    timestamp: new Date(now).toISOString(),
    expires_at: new Date(now + CONSENT_MAX_AGE_MS).toISOString(),
  }
  writeKey(safeLocalStorage(), AI_CONSENT_STORAGE_KEY, JSON.stringify(record))
  return record
}

export const clearAIConsentRecord = () => void removeKey(safeLocalStorage(), AI_CONSENT_STORAGE_KEY)
