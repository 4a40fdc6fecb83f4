import { STORAGE_KEYS } from '../../data/storageKeys'
import type { Language } from '../../lib/language'
import { readKey, safeLocalStorage } from './browserStorage'

/** The remembered language, for code outside the component tree. */
export const storedLanguage = (): Language =>
  readKey(safeLocalStorage(), STORAGE_KEYS.language) === 'fr' ? 'fr' : 'en'

export const currentLanguage = storedLanguage
