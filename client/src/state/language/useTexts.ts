import type { Language } from '../../lib/language'
import { useLanguageOptional } from './LanguageProvider'

/** A screen's own texts (see `bilingual`) in the current language. */
export const useTexts = <T>(texts: Readonly<Record<Language, T>>): T =>
  texts[useLanguageOptional()?.language ?? 'en']
