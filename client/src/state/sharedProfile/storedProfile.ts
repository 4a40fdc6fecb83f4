import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { hasPreferencesConsent } from '../consent/consentRecord'
import { personHere } from '../session/session'
import { PROFILE_FIELDS, type ProfileField, profileText, type SharedProfile } from './fields'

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

export const readSharedProfile = () =>
  Object.fromEntries(
    PROFILE_FIELDS.map((field) => [field, readSharedProfileValue(field)]),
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

/**
 * For forms outside the application that ask for a few of the fields: what was left empty there stays as it is. The
 * account hears of what a signed-in person has changed once they open the application.
 */
export function saveSharedProfileFields(fields: Partial<SharedProfile>) {
  const changed = (Object.keys(fields) as ProfileField[]).filter(
    (field) => fields[field] && fields[field] !== readSharedProfileField(field),
  )
  if (changed.length === 0) return
  const unsent = personHere() ? new Set([...readUnsentFields(), ...changed]) : null
  mergeSharedProfile({
    ...Object.fromEntries(changed.map((field) => [field, fields[field]])),
    ...(unsent && { unsent: [...unsent] }),
  })
}
