import type { StorageKey } from '../../data/storageKeys'
import { readJson, safeLocalStorage } from '../../services/storage/browserStorage'

/** People are asked again after a year. */
export const CONSENT_MAX_AGE_MS = 365 * 24 * 3_600_000

export const isInForce = ({ expires_at }: { expires_at: string }) => Date.parse(expires_at) > Date.now()

/** A stored answer that is still valid; null for one that is damaged, expired or of another version. */
export function readUnexpired<T extends { expires_at: string }>(
  key: StorageKey,
  isValid: (stored: unknown) => stored is T,
): T | null {
  const stored = readJson(safeLocalStorage(), key)
  return isValid(stored) && isInForce(stored) ? stored : null
}
