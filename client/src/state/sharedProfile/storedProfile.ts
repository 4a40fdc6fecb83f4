import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { hasPreferencesConsent } from '../consent/consentRecord'
import { EMPTY_PROFILE, PROFILE_FIELDS, type ProfileField, profileText, type SharedProfile } from './fields'

// The profile on this device. Without the person's consent nothing is read or written.

export const SHARED_PROFILE_KEY = STORAGE_KEYS.sharedProfile

const readStored = (): Record<string, unknown> => {
  const stored = readJson(safeLocalStorage(), SHARED_PROFILE_KEY)
  return isRecord(stored) ? stored : {}
}

export function readSharedProfileValue(field: ProfileField, fallback = ''): string {
  return (hasPreferencesConsent() ? profileText(field, readStored()[field]) : null) ?? fallback
}

export const readSharedProfileField = (field: ProfileField) => readSharedProfileValue(field)

/** What isn't stored is as in `otherwise`. */
export const readSharedProfile = (otherwise = EMPTY_PROFILE) =>
  Object.fromEntries(
    PROFILE_FIELDS.map((field) => [field, readSharedProfileValue(field, otherwise[field])]),
  ) as unknown as SharedProfile

/** The fields that the account hasn't heard of yet: its older figures don't replace them at the next visit. */
export function readUnsentFields(): ProfileField[] {
  const { unsent } = hasPreferencesConsent() ? readStored() : {}
  return PROFILE_FIELDS.filter((field) => Array.isArray(unsent) && unsent.includes(field))
}

export const writeUnsentFields = (unsent: Iterable<ProfileField>) =>
  mergeSharedProfile({ unsent: [...unsent] })

export function mergeSharedProfile(fields: Partial<SharedProfile> & { unsent?: ProfileField[] }) {
  if (!hasPreferencesConsent()) return
  writeKey(safeLocalStorage(), SHARED_PROFILE_KEY, JSON.stringify({ ...readStored(), ...fields }))
}

export const writeSharedProfileValue = (field: ProfileField, value: string) =>
  mergeSharedProfile({ [field]: value })
