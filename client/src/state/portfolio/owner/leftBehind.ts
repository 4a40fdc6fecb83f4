// A tab that is busy while the person signs out in another one doesn't know yet, and may store their portfolios once
// more. So everything that is stored says whose it is, and nobody else gets to see it.
import { STORAGE_KEYS } from '../../../data/storageKeys'
import {
  type KeyValueStorage,
  readKey,
  removeKey,
  safeLocalStorage,
} from '../../../services/storage/browserStorage'
import { hashUserId } from '../../identity/storageIdentity'
import { LEGACY_HOLDINGS_KEY, PORTFOLIOS_STORAGE_KEY } from '../storedCollection'

/** The person to whom the portfolios on this device belong; null for a guest. */
export const personOnDevice = () => readKey(safeLocalStorage(), STORAGE_KEYS.lastUserId)

/** The mark of the person to whom this device's portfolios belong; undefined for a guest. */
export function ownerMark(): string | undefined {
  const person = personOnDevice()
  return person === null ? undefined : hashUserId(person)
}

/** Texts without a mark are a guest's, or from an older version: they belong to whoever is here. */
export const isLeftBehind = (mark: unknown) => mark !== undefined && mark !== ownerMark()

/** The mark comes early in the text, so that it can be read without parsing the rest. */
const MARK = /^\{"saves":\["[^\]]*"\],"owner":"([^"]*)"/

export const isTextLeftBehind = (text: string | null) => isLeftBehind(MARK.exec(text ?? '')?.[1])

export function removeLeftBehind(storage: KeyValueStorage) {
  if (isTextLeftBehind(readKey(storage, PORTFOLIOS_STORAGE_KEY))) removeKey(storage, PORTFOLIOS_STORAGE_KEY)
  // The list has no mark. Alone, it comes from an older version, but not once somebody has signed out with this one.
  const isAlone = readKey(storage, PORTFOLIOS_STORAGE_KEY) === null
  if (isAlone && readKey(storage, STORAGE_KEYS.lastDeparture) !== null)
    removeKey(storage, LEGACY_HOLDINGS_KEY)
}
