import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { hasPreferencesConsent } from '../consent/consentRecord'
import {
  ASSUMED_RATES,
  EMPTY_PROFILE,
  PROFILE_FIELDS,
  type ProfileField,
  profileText,
  type SharedProfile,
} from './fields'

// The profile in this device's storage. Without the person's consent, nothing is read or written.

export const SHARED_PROFILE_KEY = STORAGE_KEYS.sharedProfile

const readStored = (): Record<string, unknown> => {
  const stored = readJson(safeLocalStorage(), SHARED_PROFILE_KEY)
  return isRecord(stored) ? stored : {}
}

export function readSharedProfileValue(field: ProfileField, fallback = ''): string {
  return (hasPreferencesConsent() ? profileText(field, readStored()[field]) : null) ?? fallback
}

export const readSharedProfileField = (field: ProfileField) => readSharedProfileValue(field)

/** Fields that aren't stored get their value from `otherwise`. */
export const readSharedProfile = (otherwise = EMPTY_PROFILE) =>
  Object.fromEntries(
    PROFILE_FIELDS.map((field) => [field, readSharedProfileValue(field, otherwise[field])]),
  ) as unknown as SharedProfile

/** Lists of field names that are stored beside the figures. */
interface Notes {
  toSend?: ProfileField[]
  /** What `toSend` was called by a release that kept some fields here for months. */
  unsent?: ProfileField[]
  inAccount?: ProfileField[]
  assumed?: ProfileField[]
}

const readNotes = (): Record<string, unknown> => (hasPreferencesConsent() ? readStored() : {})

function readNote(name: keyof Notes): ProfileField[] {
  const noted = readNotes()[name]
  return PROFILE_FIELDS.filter((field) => Array.isArray(noted) && noted.includes(field))
}

/**
 * The fields that weren't sent to the account yet: at the next visit, the account's older figures must not replace
 * them.
 */
export const readUnsentFields = () => readNote('toSend')
export const writeUnsentFields = (unsent: Iterable<ProfileField>) =>
  mergeSharedProfile({ toSend: [...unsent] })

/** The same, as an earlier release has left them. */
export const readOldUnsentFields = () => readNote('unsent')
export const removeOldUnsentFields = () => mergeSharedProfile({ unsent: undefined })

/** The fields for which the account has a figure. */
export const readAccountFields = () => readNote('inAccount')
export const writeAccountFields = (inAccount: Iterable<ProfileField>) =>
  mergeSharedProfile({ inAccount: [...inAccount] })

/** The rates that nobody has entered. */
export function readAssumedFields(): ProfileField[] {
  if (Array.isArray(readNotes().assumed)) return readNote('assumed')
  // An earlier release didn't note it. What the account has, or was to get, was entered.
  const entered = [...readAccountFields(), ...readOldUnsentFields(), ...readUnsentFields()]
  return ASSUMED_RATES.filter((field) => readSharedProfileValue(field) && !entered.includes(field))
}

export function writeAssumedFields(assumed: ProfileField[]) {
  if (JSON.stringify(readNotes().assumed) !== JSON.stringify(assumed)) mergeSharedProfile({ assumed })
}

export function mergeSharedProfile(fields: Partial<SharedProfile> & Notes) {
  if (!hasPreferencesConsent()) return
  writeKey(safeLocalStorage(), SHARED_PROFILE_KEY, JSON.stringify({ ...readStored(), ...fields }))
}

export const writeSharedProfileValue = (field: ProfileField, value: string) =>
  mergeSharedProfile({ [field]: value })
