import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { type KeyValueStorage, readJson, readKey } from '../../services/storage/browserStorage'
import { portfoliosWithoutCloudCopy } from '../portfolio/withoutCloudCopy'
import { PROFILE_FIELDS, type ProfileField } from '../sharedProfile/fields'
import { isEmptyGuestValue } from './emptyValue'

/** The calculators' hub fills these in by itself. */
const ASSUMED_FIELDS: readonly ProfileField[] = ['sharedReturnRate', 'sharedInflationRate']

function hasOwnProfile(storage: KeyValueStorage) {
  const profile = readJson(storage, STORAGE_KEYS.sharedProfile)
  if (!isRecord(profile)) return false
  const isListed = (list: unknown, field: ProfileField) => Array.isArray(list) && list.includes(field)
  const { inAccount, unsent } = profile
  return PROFILE_FIELDS.some((field) => {
    if (isListed(unsent, field)) return true
    return profile[field] && !isListed(inAccount, field) && !ASSUMED_FIELDS.includes(field)
  })
}

const ENTERED_HERE: readonly StorageKey[] = [
  STORAGE_KEYS.unsavedPortfolios,
  STORAGE_KEYS.unreadablePortfolios,
  STORAGE_KEYS.scoreAnswers,
  STORAGE_KEYS.broadcastDraft,
]

/** Whether the figures in use include anything that the person's account couldn't give back. */
export const hasOnlyCopies = (storage: KeyValueStorage) =>
  portfoliosWithoutCloudCopy(storage).length > 0 ||
  hasOwnProfile(storage) ||
  ENTERED_HERE.some((key) => !isEmptyGuestValue(key, readKey(storage, key) ?? ''))
