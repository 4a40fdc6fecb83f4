import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import {
  type KeyValueStorage,
  readJson,
  readKey,
  safeLocalStorage,
} from '../../services/storage/browserStorage'
import { portfoliosWithoutCloudCopy } from '../portfolio/withoutCloudCopy'
import { ASSUMED_RATES } from '../sharedProfile/fields'
import { isEmptyGuestValue } from './emptyValue'

const isListed = (field: string, list: unknown) => Array.isArray(list) && list.includes(field)

/** Whether somebody has entered a figure of the financial profile that their account doesn't have. */
export function hasOwnProfile(storage: KeyValueStorage | null = safeLocalStorage()) {
  const profile = readJson(storage, STORAGE_KEYS.sharedProfile)
  if (!isRecord(profile)) return false
  // Beside the figures stand lists of their names, such as those that the account has, or should get. An earlier release
  // didn't note which rates were only assumed.
  const { inAccount, toSend, unsent, assumed = ASSUMED_RATES } = profile
  if ([toSend, unsent].some((list) => Array.isArray(list) && list.length > 0)) return true
  const isSafe = (field: string) => isListed(field, assumed) || isListed(field, inAccount)
  return Object.entries(profile).some(
    ([field, figure]) => figure && typeof figure !== 'object' && !isSafe(field),
  )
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
