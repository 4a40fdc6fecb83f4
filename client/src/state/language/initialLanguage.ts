import { STORAGE_KEYS } from '../../data/storageKeys'
import { isLanguage, type Language } from '../../lib/language'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'

export const rememberLanguage = (language: Language) =>
  writeKey(safeLocalStorage(), STORAGE_KEYS.language, language)

export const browserLanguage = (): Language => (navigator.language.startsWith('fr') ? 'fr' : 'en')

/** The remembered language; on a first visit the browser's, which is remembered from then on. */
export function initialLanguage(): Language {
  const remembered = readKey(safeLocalStorage(), STORAGE_KEYS.language)
  if (isLanguage(remembered)) return remembered
  const detected = browserLanguage()
  rememberLanguage(detected)
  return detected
}
